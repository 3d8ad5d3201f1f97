/// <summary>The club's notes beside its chat. A tap leads to the board, where the leaders write, order and remove them.</summary>
public class ChatV2ClubNotesView : ClubBulletinBoardView
{
    public GameObject? emptyObj;
    public GameObject? listItem;
    public Transform? scrollViewRootNode;

    private readonly List<ChatV2ClubNotesListItemView> curBulletinListItems = [];

    protected override void Show(ClubModel? club)
    {
        base.Show(club);
        var length = club?.GetTotalBulletinsLength() ?? 0;
        while (curBulletinListItems.Count < length)
            curBulletinListItems.Add(Instantiate(listItem!, scrollViewRootNode).GetComponent<ChatV2ClubNotesListItemView>()!);
        for (var place = 0; place < curBulletinListItems.Count; place++)
        {
            curBulletinListItems[place].GameObject.SetActive(place < length);
            if (place < length)
                curBulletinListItems[place].Setup(club!.GetClubBulletinModel(place, false, false)!);
        }
        emptyObj!.SetActive(length == 0);
    }
}
