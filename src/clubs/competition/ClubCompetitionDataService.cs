using Promises;

/// <inheritdoc cref="IClubCompetitionDataService"/>
public sealed partial class ClubCompetitionDataService(IClubCompetitionNetworkService network, IClubCompetition_CfgDB_Wrapper config,
    IClubsOperationManager clubs, IPlayerDataService player, IStoreInventory inventory, IOwnPrefsService preferences, IClubCompetitonAnalytics analytics)
    : IClubCompetitionDataService, IDisposable
{
    private static Promise initalDataLoadPromise = new();

    private string clubId = "";
    private DateTime? clubJoinedOn;
    private ClubCompetition? clubCompetition;
    private bool isStarted;
    private bool knowsClub;
    private bool isListening;
    private bool syncingNetworkData;
    private ClubCompetitionPlayStartProcessStatus playStartStatus;

    public event Action? OnDataUpdated;

    private string UserId => player.UserId ?? "";

    /// <summary>Kept with the first answer about the club's competition.</summary>
    public static IPromise AfterInitialDataLoad() => initalDataLoadPromise;

    /// <summary>The first one finds out which club it is about.</summary>
    public void RefreshData()
    {
        if (!config.FeatureEnabled())
            return;
        if (!isStarted)
            FindClub();
        else if (knowsClub && !syncingNetworkData)
            ReloadData(false);
    }

    public ClubCompetition? GetClubCompetition() => clubCompetition;

    public DateTime? ClubJoinedOn() => clubJoinedOn;

    public bool Loading() => syncingNetworkData;

    public void GetAllMembers(Action<ClubMemberModel[]?> handle) => clubs.GetMemberList(clubId, (members, _) => handle(members));

    public DateTime? GetPlayerClubJoinedDateTime(ClubMemberModel? member) =>
        member == null ? null : TimeUtils.GetDateTimeFromString(member.joinTime, TimeUtils.DefaultTimeZone.UTC);

    public bool PlayerIsInACompetitionClub() => clubId != "";

    public void SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus status) => playStartStatus = status;

    public ClubCompetitionPlayStartProcessStatus GetPlayStartProcessStatus() => playStartStatus;

    public void Dispose()
    {
        initalDataLoadPromise = new();
        clubs.onSuccessfullyCreatedClub -= OnCreatedClub;
        clubs.onSuccessfullyJoinedClub -= OnJoinedClub;
        clubs.onSuccessfullyLeftClub -= OnLeftClub;
        clubs.onSuccessfullyUpdatedPlayerClub -= OnToldClub;
    }

    private void FindClub()
    {
        isStarted = true;
        if (!isListening)
        {
            isListening = true;
            clubs.onSuccessfullyCreatedClub += OnCreatedClub;
            clubs.onSuccessfullyJoinedClub += OnJoinedClub;
            clubs.onSuccessfullyLeftClub += OnLeftClub;
            clubs.onSuccessfullyUpdatedPlayerClub += OnToldClub;
        }
        clubs.GetClubByUserId(UserId, (club, error) =>
        {
            // Who couldn't be asked about is asked about again.
            (isStarted, knowsClub) = error == null || error.code == ZOZNetworkError.NOT_FOUND ? (true, true) : (false, false);
            clubId = club?.clubId ?? "";
            if (knowsClub)
                ReloadData(true);
        });
    }

    private void OnCreatedClub(ClubModel club) => Enter(club, true);

    private void OnJoinedClub(ClubModel club) => Enter(club, false);

    private void Enter(ClubModel club, bool forceMemberLoad)
    {
        if (!knowsClub)
            return;
        clubId = club.clubId;
        ReloadData(forceMemberLoad);
    }

    private void OnLeftClub(ClubModel? club)
    {
        if (knowsClub)
            (clubId, clubJoinedOn) = ("", null);
    }

    /// <summary>Over a bad line the club becomes known late, and to somebody else who asked.</summary>
    private void OnToldClub(ClubModel? club)
    {
        if (!knowsClub)
            RefreshData();
        else if (club == null)
            OnLeftClub(null);
        else if (club.clubId != clubId)
            Enter(club, true);
    }

    private void ReloadData(bool forceMemberLoad)
    {
        if (clubId == "")
            return;
        clubs.GetMember(UserId, true, true, (member, error) =>
        {
            if (member != null)
                clubJoinedOn = GetPlayerClubJoinedDateTime(member);
            else
                HOKU.Error("ClubCompetitionDataService.GetClubMember(bool forceFetch) error response", HOKU.Topic.CLUB_COMPETITION, $"error.message = {error?.alertMessage}",
                    $"error.code = {error?.code}", $"tuid = {UserId}");
        }, forceMemberLoad);
        LoadClubCompetition();
    }

    /// <summary>Shovels that the server may not know of go first, so that its answer counts them.</summary>
    private void LoadClubCompetition()
    {
        syncingNetworkData = true;
        if (!pendingShovelsResendInProgress)
            ReSendPendingShovels(PerformLoad);
    }

    private void PerformLoad()
    {
        syncingNetworkData = true;
        network.GetClubCompetition(clubId, UserId, (_, reply) =>
        {
            try
            {
                if (string.IsNullOrEmpty(reply?.error) && reply?.currentEvent != null)
                {
                    clubCompetition = reply;
                    OnDataUpdated?.Invoke();
                }
            }
            catch (Exception exception)
            {
                HOKU.Error("Unexpected error in ClubCompetitionDataService.HandleClubCompetitionResponseServer", HOKU.Topic.CLUB_COMPETITION, exception);
            }
            syncingNetworkData = false;
            initalDataLoadPromise.Resolve();
        });
    }
}
