public interface IFeatureUnlockedService
{
    bool QuestsUnlocked();

    bool QuestsWasJustUnlocked(int levelJustPlayed, bool firstTimeWin);

    bool EventHubUnlocked();

    bool EventHubWasJustUnlocked(int levelJustPlayed, bool firstTimeWin);
}
