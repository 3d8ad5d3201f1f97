/// <summary>The pages of the friend centre, of which one is open, and the signs that lead to them.</summary>
public class FriendCenterPages : Component
{
    public GameObject[] pages = [];

    /// <summary>What lights up on the sign of an open page, in the order of the pages.</summary>
    public GameObject[] lights = [];

    /// <summary>Lies over the pages while its own sign is lit.</summary>
    [OptionalReference]
    public CoOpChallenge_MainScreen_View_V2? relays;

    [OptionalReference]
    public GameObject? relaysLight;

    private int open = -1;

    private bool IsCovered => relaysLight.OrNull()?.ActiveSelf == true;

    /// <summary>Wired to the signs.</summary>
    public void Open(int page)
    {
        if (IsCovered)
            relays!.Hide();
        if (page != open)
            Turn(page, false);
    }

    /// <param name="isCovered">By the relays.</param>
    public void Light(bool isCovered)
    {
        for (var i = 0; i < lights.Length; i++)
            lights[i].SetActive(i == open && !isCovered);
        relaysLight.OrNull()?.SetActive(isCovered);
    }

    /// <summary>At the end of the show: pages that wake before it would take the marks of what is new twice. Who comes for his relays keeps them.</summary>
    public void OpenFirst(int page)
    {
        if (open < 0)
            Turn(page, IsCovered);
    }

    private void Turn(int page, bool isCovered)
    {
        open = page;
        for (var i = 0; i < pages.Length; i++)
            pages[i].SetActive(i == page);
        Light(isCovered);
    }
}
