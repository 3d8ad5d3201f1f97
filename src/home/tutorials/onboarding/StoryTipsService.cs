/// <summary>The sentence that the pre-game screen tells new players about a level.</summary>
public class StoryTipsService
{
    public bool ShouldShowStoryTip(IIslandInfo? currentIslandInfo, ILorvaneOnboardingConfig? onboardingConfig) =>
        onboardingConfig?.CanShowPregameStoryTipsForNewOnboarding() ?? false;

    /// <summary>Empty if there is none.</summary>
    public string GetStoryTipToShow(INewIslandsPreGameStoryConfigDB? storyDB, TrackAndLevel currentTrackAndLevel, IIslandInfo? currentIslandInfo) =>
        storyDB?.GetStoryOrTipTextForTrackAndLevel(GetTrackForStoryTip(currentTrackAndLevel),
            GetLevelForStoryTip(currentTrackAndLevel, currentIslandInfo)) ?? "";

    /// <summary>Tips are written for the main track and the onboarding.</summary>
    public int GetTrackForStoryTip(TrackAndLevel currentTrackAndLevel) => IsOnboarding(currentTrackAndLevel)
        ? PlayfieldDataDB.ONBOARDING_TRACK_ID : PlayfieldDataDB.MAIN_TRACK_ID;

    public int GetLevelForStoryTip(TrackAndLevel currentTrackAndLevel, IIslandInfo? currentIslandInfo) =>
        currentTrackAndLevel.trackId == PlayfieldDataDB.MAIN_TRACK_ID || IsOnboarding(currentTrackAndLevel) || currentIslandInfo == null
            ? currentTrackAndLevel.level
            : currentIslandInfo.CurrentLevelNum;

    private static bool IsOnboarding(TrackAndLevel place) => place.trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID;
}
