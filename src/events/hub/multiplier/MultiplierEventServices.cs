public interface IMultiplierEventEndOfMainProgressLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}
