/// <summary>The pages of the friend centre, of which one is open, and the signs that lead to them.</summary>
public class FriendCenterPages : Component
{
    public GameObject[] pages = [];

    /// <summary>What lights up on the sign of an open page, in the order of the pages.</summary>
    public GameObject[] lights = [];

    private int open = -1;

    /// <summary>Wired to the signs.</summary>
    public void Open(int page)
    {
        if (page == open)
            return;
        open = page;
        for (var i = 0; i < pages.Length; i++)
        {
            pages[i].SetActive(i == page);
            lights[i].SetActive(i == page);
        }
    }

    /// <summary>The sign of the open page goes dark while something lies over it.</summary>
    public void ShowLight(bool isOn)
    {
        if (open >= 0)
            lights[open].SetActive(isOn);
    }

    /// <summary>Wired to the end of the show: pages that wake before it would take the marks of what is new twice.</summary>
    public void OpenFirst(int page)
    {
        if (open < 0)
            Open(page);
    }
}
