public interface IClubEntryController
{
    void Show();
}

[NotBuilt]
public static partial class ClubEntryControllerProvider
{
    public static void LoadAndCall(Action<IClubEntryController?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);
}

[NotBuilt]
public partial class ClubRecommendationSyncData : SyncDataPlayerNamespace
{
    private static ClubRecommendationSyncData? inst;

    public static ClubRecommendationSyncData Inst => Loaded(ref inst);
}

[NotBuilt]
public static partial class ClubMemberEntryUtils
{
    public static ClubMemberModel? GetClubMemberModelForEntry(GameObject entry) => null;

    public static ClubModel? GetClubModelForEntry(GameObject entry) => null;
}
