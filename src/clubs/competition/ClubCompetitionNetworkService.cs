using Halcyra.Utils.Json;
using static SocialNetworkServiceBase;

/// <summary>The requests about the clubs' digging. Each handler hears once, on the main thread.</summary>
public interface IClubCompetitionNetworkService
{
    void GetClubCompetition(string clubId, string tuid, Action<Response, ClubCompetition?> handler);

    void PostPlay(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantResponse?> handler);

    void PostCreditPlay(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantResponse?> handler);

    void PostPlayResult(string eventId, string clubId, string tuid, int totalShovelsEarned, Action<Response, ClubCompetitionParticipantsResponse?> handler);

    void Qualification(string eventId, string clubId, string tuid, int totalShovelsEarned, Action<Response, ClubCompetitionQualifyResponse?> handler);

    void DigResult(string eventId, string clubId, string tuid, int row, int column, Action<Response, ClubCompetitionDigResponse?> handler);

    void CollectReward(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionNoResponse?> handler);

    void RewardDisplayed(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantsResponse?> handler);
}

public sealed class ClubCompetitionNetworkService : SocialNetworkServiceBase, IClubCompetitionNetworkService
{
    private readonly IIntegratedNetwork network;

    static ClubCompetitionNetworkService()
    {
        JsonText.RegisterImporter<string, ClubCompetitionStatus>(Enum.Parse<ClubCompetitionStatus>);
        JsonText.RegisterImporter<string, ClubCompetitionClubStatus>(static name => name == "" ? default : Enum.Parse<ClubCompetitionClubStatus>(name));
    }

    public ClubCompetitionNetworkService(IUpdateMgrService updateMgrService, IIntegratedNetwork network) : base(updateMgrService) =>
        (this.network, ServiceName) = (network, nameof(ClubCompetitionNetworkService));

    protected override HOKU.Topic Topic => HOKU.Topic.CLUB_COMPETITION;

    public void GetClubCompetition(string clubId, string tuid, Action<Response, ClubCompetition?> handler) =>
        Ask("GetClubCompetition", handler, () => network.Api<lorvane.club_competition>().Get(clubId, tuid));

    public void PostPlay(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantResponse?> handler) =>
        Ask("DoPostPlay", handler, () => network.Api<lorvane.club_competition.play>().Post(eventId, clubId, tuid));

    public void PostCreditPlay(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantResponse?> handler) =>
        Ask("DoPostCreditPlay", handler, () => network.Api<lorvane.club_competition.credit_play>().Post(eventId, clubId, tuid));

    public void PostPlayResult(string eventId, string clubId, string tuid, int totalShovelsEarned, Action<Response, ClubCompetitionParticipantsResponse?> handler) =>
        Ask("DoPostPlayResult", handler, () => network.Api<lorvane.club_competition.play_result>().Post(eventId, clubId, tuid, totalShovelsEarned));

    public void Qualification(string eventId, string clubId, string tuid, int totalShovelsEarned, Action<Response, ClubCompetitionQualifyResponse?> handler) =>
        Ask("DoQualification", handler, () => network.Api<lorvane.club_competition.qualify>().Post(eventId, clubId, tuid, totalShovelsEarned));

    public void DigResult(string eventId, string clubId, string tuid, int row, int column, Action<Response, ClubCompetitionDigResponse?> handler) =>
        Ask("DoPostDigResult", handler, () => network.Api<lorvane.club_competition.dig>().Post(eventId, clubId, tuid, row, column));

    public void CollectReward(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionNoResponse?> handler) =>
        Ask("DoCollectReward", handler, () => network.Api<lorvane.club_competition.collect_reward>().Post(eventId, clubId, tuid));

    public void RewardDisplayed(string eventId, string clubId, string tuid, Action<Response, ClubCompetitionParticipantsResponse?> handler) =>
        Ask("DoRewardDisplayed", handler, () => network.Api<lorvane.club_competition.reward_displayed>().Post(eventId, clubId, tuid));
}
