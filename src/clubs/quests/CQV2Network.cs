/// <summary>The requests of the club's quest.</summary>
public static class CQV2Network
{
    private static string? UserId => PlayerData.GetPlayerData().userId;

    private static string? ClubId => ClubsCachedDataCenter.Inst.MyClubId;

    private static IIntegratedNetwork Network => Services.Of<IIntegratedNetwork>();

    public static bool IsInternetConnected() => Network.NetworkStatusDetector.CurrentStatus != NetworkStatus.Offline;

    public static void GetUnresolvedQuest(Action<CQV2QuestDisplayModel?, ZOZNetworkError?> handler) =>
        Request(Network.Api<lorvane.clubquest>().Get(UserId, ClubId), handler);

    public static void SaveQuestProgress(string questId, int progress, Action<CQV2QuestDisplayModel?, ZOZNetworkError?> handler) =>
        Request(Network.Api<lorvane.clubquest.progress>().Post(UserId, questId, progress, false), handler);

    /// <summary>Answers with the next quest.</summary>
    public static void ResolveQuest(string questId, Action<CQV2QuestDisplayModel?, ZOZNetworkError?> handler) =>
        Request(Network.Api<lorvane.clubquest.resolve>().Post(UserId, questId), handler);

    public static void GetMaxedClubQuestClubMembersForQuestId(string questId, Action<MaxedClubQuestClubMembersModel?, ZOZNetworkError?> handler) =>
        Request(Network.Api<lorvane.clubquest.maxedClubQuestMembersForQuest>().GetMaxedClubQuestMembersForQuest(ClubId, questId), handler);

    private static void Request<T>(IEndpointExecutor<T> request, Action<T?, ZOZNetworkError?> handler) where T : ZOZMetaDataModel =>
        Locator.Inst.GetRequiredService<ClubsNetwork>().Request(request, handler);
}
