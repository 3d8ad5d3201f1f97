using System.Collections;

/// <summary>Picks, loads and plays the cutscene of a moment.</summary>
[NotBuilt]
public partial class LorvaneCutSceneLoader : Dispatcher
{
    public const int UNINIT_INDEX = -1;

    public Cutscene? moreLevelsCutscene;

    [NotStored]
    public Cutscene? currentCutscene;

    public IEnumerator LoadCutScene(LorvaneActiveGameInfo.LorvaneGameType activeGameType, int track, int level, int endingIndex,
        string? themeId, int gameTypeLevel)
    {
        yield break;
    }

    public bool IsSpecificCutSceneLoaded(LorvaneActiveGameInfo.LorvaneGameType activeGameType, int track, int level, int endingIndex,
        string? themeId, int gameTypeLevel) => false;

    public bool IsCutSceneLoaded() => false;

    public bool CanShowCutscenes() => false;

    public CoroutineHandle? PlayCutScene(int track, int level) => null;

    public CoroutineHandle? PlayEndingCutScene(int index) => null;

    public CoroutineHandle? PlayMoreLevelsCutscene() => null;

    public static void ToggleCutSceneObjects(bool isActive)
    {
    }

    public void CleanUpCutscene()
    {
    }
}
