[NotBuilt]
public partial class ClubPerkRecovery
{
    public static ClubPerkRecovery Inst { get; } = new();

    public void TryRecoverPerkProgress()
    {
    }

    public void SaveUnsyncedPerkProgress(string eventId_, string clubId_, string helpId_, int tributeNum_, long coinNum_,
        long rawPoints_)
    {
    }
}
