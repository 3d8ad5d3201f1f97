using System.Collections;
using System.Globalization;

/// <summary>Who is in a club: whoever gave most comes first.</summary>
public partial class ClubMemberList : Component
{
    public Label? memberCountTextUI;
    public GameObject? membersLoadingGO;
    public GameObject? memberListRootNode;
    public GameObject? memberEntryPrefab;
    public ScrollView? scrollRect;

    /// <summary>Below the best of one's own club.</summary>
    public GameObject? clubMVPDividerPrefab;

    /// <summary>What can be done with a member of one's own club; elsewhere a tap opens his profile.</summary>
    [OptionalReference]
    public ClubMemberActions? memberActions;

    /// <summary>Told when a leader has changed the club here.</summary>
    [NotStored]
    public Action<ClubModel>? clubChanged;

    private ClubModel club = null!;
    private ClubPerksModel? perks;

    public bool IsShowing => GameObject.ActiveInHierarchy;

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private bool IsMine => club.clubId == ClubsCachedDataCenter.Inst.MyClubId;

    public void Load(ClubModel club, ClubPerksModel? perks)
    {
        (this.club, this.perks) = (club, perks);
        memberActions.OrNull()?.Hide();
        Show([]);
        membersLoadingGO!.SetActive(true);
        ClubsOperationManager.Inst.GetMemberList(club.clubId, (members, error) =>
        {
            if (!this.Exists() || this.club != club)
                return;
            membersLoadingGO.SetActive(false);
            Show(members ?? []);
            if (error == null)
                return;
            HOKU.Error("Unexcepted error occured fetching club member list...", HOKU.Topic.CLUBS, "clubId = " + club.clubId, "memeberError = " + error);
            Services.Of<IGenericDialogManager>().Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.UNKNOWN_ERROR_MSG);
        }, forceFetch: true);
    }

    /// <summary>Takes a club that has changed, and its members if they have.</summary>
    public void UpdateClub(ClubModel club, ClubMemberModel[]? members = null)
    {
        this.club = club;
        clubChanged?.Invoke(club);
        if (members == null)
            Load(club, perks);
        else
            Show(members);
    }

    /// <summary>The perks come later than the members, or earlier.</summary>
    public void UpdatePerkInfo(ClubPerksModel? perks)
    {
        this.perks = perks;
        foreach (var row in memberListRootNode!.GetComponentsInChildren<ClubMemberEntryV2UI>(true))
            row.UpdatePerkInfo(perks);
    }

    public void RefreshPlayerProfile() =>
        memberListRootNode!.GetComponentsInChildren<ClubMemberEntryV2UI>(true).FirstOrDefault(static row => row.UserId == UserId)?.RefreshCurrentPlayerProfile();

    internal void OnMemberClicked(ClubMemberModel member)
    {
        if (IsMine && memberActions.Exists())
            memberActions.Show(this, club, member);
        else
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(member.facebookId, member.userId, PlayerProfileSource.ClubInfo));
    }

    private void Show(ClubMemberModel[] members)
    {
        var place = memberListRootNode!.Transform;
        place.DestroyChildren();
        ClubMemberModel[] sorted = [.. members.Order()];
        ClubMemberEntryV2UI[] rows = [.. sorted.Select((member, index) =>
        {
            if (IsMine && index == FirstAfterMvps)
                AddDivider(members.Length);
            var row = Instantiate(memberEntryPrefab!, place, false).GetComponent<ClubMemberEntryV2UI>()!;
            row.SetClubMember(this, member, club, index + 1);
            row.UpdatePerkInfo(perks);
            row.SetClubMvpBackground(IsMvp(index, members.Length));
            return row;
        })];
        memberCountTextUI!.Text = $"{(members.Length > 0 ? members.Length : club.memberCount).ToString(CultureInfo.InvariantCulture)} / {ClubModel.MAX_NUM_CLUB_MEMBER}";
        if (!IsMine || rows.Length == 0)
            return;
        LoadMarks(rows);
        UpdateMgr.Inst.StartSequence(GameObject, DoScrollTo(Array.FindIndex(sorted, static member => member.userId == UserId), rows.Length));
    }

    /// <summary>The list has its length only when it was laid out.</summary>
    private IEnumerator DoScrollTo(int row, int rows)
    {
        yield return null;
        yield return null;
        scrollRect!.VerticalNormalizedPosition = row <= 0 ? 1 : 1 - row / (rows - 1f);
    }
}
