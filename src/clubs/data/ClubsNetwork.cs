using System.Collections;

/// <summary>
/// The requests about clubs, one for each operation. A handler hears once: of the reply, of the error, or of neither if the server had nothing to say.
/// </summary>
public sealed partial class ClubsNetwork(IUpdateMgrService updateMgrService, IIntegratedNetwork network, IGAENetworkUtil zOZNetworkUtil,
    ICurrentTimeService currentTimeService, IVexoAppInfo appInfo)
{
    private static readonly float[] OneQuickTry = [3];

    /// <summary>So long a look for the network may take.</summary>
    private const float LookPatience = 2;

    private readonly string langId = Device.Language;

    public static ClubsNetwork Inst => Locator.Inst.GetRequiredService<ClubsNetwork>();

    private bool IsOffline => network.NetworkStatusDetector.CurrentStatus == NetworkStatus.Offline;

    private DateTime Now => currentTimeService.Now;

    public void CreateClub(string userId, string clubName, string iconId, string motto, int requiredIslandId, string? membership,
        Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs>().CreateClub(userId, clubName, iconId, motto, requiredIslandId, membership, langId, Now), handler);

    public void ManageClub(string clubId, string userId, string motto, string iconId, int requiredIslandId, string? membership,
        Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.manage>().Post(clubId, userId, motto, iconId, requiredIslandId, membership, Now), handler);

    public void AssignClubAbTest(string clubId, string abTestName, string cohortName, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.assignabtest>().Post(clubId, abTestName, cohortName), handler);

    public void GetClubByUserId(string userId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Ask(Api<lorvane.clubs>().GetClubByUserId(userId), handler);

    public void GetClubByClubId(string clubId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs>().GetClubByClubId(clubId), handler);

    public void CheckClubFeatureAndGetClubByUserId(string userId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.feature>().CheckClubFeatureAndGetClubByUserId(userId), handler);

    public void UpdateBulletinsAndDisplayOrder(string userId, string clubId, ClubBulletinModel[] clubBulletins, int[] clubBulletinIndexFromDisplayOrder,
        Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.bulletin.update_club_bulletins_and_display_order>()
            .UpdateBulletinsAndDisplayOrder(userId, clubId, clubBulletins, clubBulletinIndexFromDisplayOrder), handler);

    public void UpdateBulletinsDisplayOrder(string userId, string clubId, int[] clubBulletinIndexFromDisplayOrder,
        Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.bulletin.update_club_bulletins_display_order>()
            .UpdateBulletinsDisplayOrder(userId, clubId, clubBulletinIndexFromDisplayOrder), handler);

    public void UpdateAdminBulletins(string clubId, ClubBulletinModel[] adminBulletins, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.bulletin.update_admin_bulletins>().UpdateAdminBulletins(clubId, adminBulletins), handler);

    /// <summary>Waits until the session knows its player. Without a network it looks for one first, as the player may have lost it a while ago.</summary>
    public void Request<T>(IEndpointExecutor<T> exec, Action<T?, ZOZNetworkError?>? handler, float[]? retryTimeouts = null) where T : ZOZMetaDataModel =>
        updateMgrService.StartSequence(DoRequest(exec, handler, retryTimeouts), SequenceType.RealTime);

    /// <summary>A quick question: it is tried once, and without a network its handler hears at once.</summary>
    private void Ask<T>(IEndpointExecutor<T> exec, Action<T?, ZOZNetworkError?>? handler) where T : ZOZMetaDataModel
    {
        if (!network.TellIfOffline(handler))
            Request(exec, handler, OneQuickTry);
    }

    private E Api<E>() where E : Endpoint, new() => network.Api<E>();

    private IEnumerator DoRequest<T>(IEndpointExecutor<T> exec, Action<T?, ZOZNetworkError?>? handler, float[]? retryTimeouts) where T : ZOZMetaDataModel
    {
        while (!zOZNetworkUtil.FirstSyncComplete)
            yield return null;
        if (IsOffline)
            network.NetworkStatusDetector.LookNow();
        for (var end = Clock.RealTime + LookPatience; IsOffline && Clock.RealTime < end;)
            yield return null;
        if (!network.TellIfOffline(handler))
            exec.CallOnce(handler, new RetryPolicy(retryTimeouts), HOKU.Topic.NONE);
    }

    /// <summary>For a reply that is a page of a list, when only the list is of use.</summary>
    private void RequestList<T>(IEndpointExecutor<ZOZMetaDataArrayWrapperModel<T>> exec, Action<T[]?, ZOZNetworkError?>? handler) =>
        Request(exec, (page, error) => handler?.Invoke(page?.array, error));
}
