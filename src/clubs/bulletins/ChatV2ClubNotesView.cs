/*
 * Fills a scroll list with one row for each of the club's notes whenever the base board calls
 * Show, and uses its earlier rows again. While the view is active it also reports the rows shown.
 * If a note is new, it scrolls there and has SeenNotes remember the club.
 */
using System.Collections;

/// <summary>The club's notes beside its chat. A tap leads to the board, where the leaders write, order and remove them.</summary>
public class ChatV2ClubNotesView : ClubBulletinBoardView
{
    public GameObject? emptyObj;
    public GameObject? listItem;
    public ScrollView? scrollRect;

    private readonly List<ChatV2ClubNotesListItemView> curBulletinListItems = [];

    protected override void Show(ClubModel? club)
    {
        base.Show(club);
        var length = club?.GetTotalBulletinsLength() ?? 0;
        while (curBulletinListItems.Count < length)
            curBulletinListItems.Add(Instantiate(listItem!, scrollRect!.Content).GetComponent<ChatV2ClubNotesListItemView>()!);
        // Surplus rows are hidden and kept for later: with five rows and three notes, rows 3 and 4
        // go inactive.
        for (var place = 0; place < curBulletinListItems.Count; place++)
        {
            curBulletinListItems[place].GameObject.SetActive(place < length);
            if (place < length)
                curBulletinListItems[place].Setup(club!.GetClubBulletinModel(place, false, false)!);
        }
        emptyObj!.SetActive(length == 0);
        // A hidden view has its rows refreshed too, but must not report them or count the notes as
        // seen.
        if (club == null || !GameObject.ActiveInHierarchy)
            return;
        foreach (var item in curBulletinListItems.Take(length))
            Services.Of<IChatV2Analytics>().SendNotesUIListItemCreated(club.clubId, item.Note!.bulletinMessage);
        if (SeenNotes.FirstNew(club) is not { } news)
            return;
        UpdateMgr.Inst.StartSequence(GameObject, DoFocus(curBulletinListItems.FindIndex(item => item.Note == news), length));
        SeenNotes.Remember(club);
    }

    /// <summary>The rows need a frame to find their places.</summary>
    private IEnumerator DoFocus(int place, int length)
    {
        yield return null;
        yield return null;
        // Maps the first row to 1 and the last to 0: of five notes, place 2 gives 1 - 2 / 4 = 0.5.
        // A single note would mean 0 / 0, so it is left where it is.
        if (length > 1)
            scrollRect!.VerticalNormalizedPosition = 1 - place / (length - 1f);
    }
}
