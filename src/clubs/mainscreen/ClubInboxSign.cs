/// <summary>Shows the leaders of a club that its letter box can be opened.</summary>
public class ClubInboxSign : Component
{
    private const int PageSize = 25;

    public GameObject? clubInboxOpenGo;
    public GameObject? clubInboxCloseGo;

    protected override void OnEnabled()
    {
        Set(false);
        if (ClubsCachedDataCenter.Inst.MyClub is { } club && club.IsLeader(PlayerData.GetPlayerData().userId))
            new InboxNetworkWrapper().GetMsgList(InboxMessageModel.ClubInbox + club.clubId, (page, error) =>
            {
                if (this.Exists() && error == null && page?.msgs != null)
                    Set(true);
            }, PageSize, null);
    }

    private void Set(bool isOpen)
    {
        clubInboxOpenGo!.SetActive(isOpen);
        clubInboxCloseGo!.SetActive(!isOpen);
    }
}
