using static LorvaneActiveGameInfo;

/// <summary>Enters a level: pays for it, loads its scenery and hands over to the deal.</summary>
[NotBuilt]
public partial class LorvaneLoadPlayfield : Component
{
    public const int UNINIT_INDEX = -1;

    public static LorvaneLoadPlayfield? Inst { get; protected set; }

    /// <summary>The latest unlocked level before this game.</summary>
    public int prevUnlockedLevel;

    public bool IsStartingPlayfield { get; protected set; }

    public CoroutineHandle? LoadPlayfield(PlayfieldData? levelData, LorvaneGameType activeGameType, string decoSceneToLoadOverride,
        int miniMokuCardsToBeFound, int miniMokuCountDownTimerInSeconds) => null;

    public void StartPlayfield()
    {
    }

    public PlayfieldData? GetPlayfieldDataByGameType(LorvaneGameType activeGameType) => null;

    public bool CanUserAffordToEnterLevel(LorvaneGameType gameType) => false;

    public bool DoesCurrentGameTypeCostCoins() => false;

    public void PayForLevelEntry(PlayfieldData levelData)
    {
    }
}

[GameService]
public interface ILorvaneLoadPlayfield
{
    [WhenAbsent(-1)]
    int PreviousUnlockedLevel { get; }
}
