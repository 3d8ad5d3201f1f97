using System.Collections;

/// <summary>A badge for free coins. It shows when it is told to; its own checks find nothing.</summary>
public class FreeTokenNotification : Component
{
    public GameObject? badge;

    public void ShowBadge() => badge.OrNull()?.SetActive(true);

    public void CheckFreeToken()
    {
    }

    public void CheckFreeTokenNoFacebookQuery()
    {
    }

    public IEnumerator DoCheckFreeToken()
    {
        yield return null;
    }
}
