using GenericScrollableBackground;

public interface IVidoruvurevLevelNode : IStripNode
{
    void UpdateMarker(int levelIndex);

    void SetupNoteIcon();
}

/// <summary>What a boss's node wears.</summary>
[Serializable]
public class VidoruvurevLevelNodeMarker
{
    public VidoruvurevCharacter Character;
    public Sprite? NodeMarkerSprite;
}

/// <summary>A level of the boss track. Only the next one can be played, and only with a heart left; a boss stands on his until he is beaten.</summary>
public class VidoruvurevLevelNode : ScrollableBackgroundLevelNode, IVidoruvurevLevelNode
{
    public VidoruvurevCharacterSpawner? characterSpawner;
    public VidoruvurevLevelNodeMarker[] markers = [];

    /// <summary>The node's second picture.</summary>
    public Image? greenNodeImg;
    public GameObject? nodeShineGO;

    /// <summary>A letter waits.</summary>
    public GameObject? notesGO;

    private VidoruvurevCharacter character;

    private static IVidoruvurevSyncNamespace Document => VidoruvurevSyncNamespace.Inst;

    private bool HasPlayerSeenCharacterAnim => Document.LastNodeCharacterAnimShown >= LevelIndex;

    public override void InitLevelInfo(int levelIndex)
    {
        base.InitLevelInfo(levelIndex);
        UpdateMarker(levelIndex);
    }

    public void UpdateMarker(int levelIndex)
    {
        var db = Services.Of<IVidoruvurevDbWrapper>();
        if (db.GetActiveEventGeneralConfig() is not { } rules)
        {
            HOKU.Error("VidoruvurevLevelNode.InitLevelInfo() - General Config null for active event", HOKU.Topic.VIDORUVUREV);
            return;
        }
        if (db.GetLevelConfigAtIndex(rules, levelIndex) is { LevelType: not VidoruvurevLevelType.Normal } level)
            ShowBoss(level.LevelType == VidoruvurevLevelType.Boss ? rules.Boss : rules.MiniBoss, levelIndex);
        if (levelIndex > 0 && db.GetLevelConfigAtIndex(rules, levelIndex - 1) is { HasNoteAfterLevelCompletion: true })
            SetupNoteIcon();
    }

    public void SetupNoteIcon() => notesGO!.SetActive(Document.LastNodeNoteShown < LevelIndex - 1);

    public override void UpdateLevelNodeShowState()
    {
        if (IsInProgress())
            ShowStateIsProgressing();
        else if (LevelIndex < ProgressingLevelIndex)
            ShowStateIsLocked();
        else
        {
            nodeObjForNewIntroIslands.SetActiveIfThere(false);
            nodeObj.SetActiveIfThere(true);
            ShowStateIsUnlocked();
        }
        if (notesGO is { ActiveSelf: true })
            SetupNoteIcon();
        if (character == VidoruvurevCharacter.Unknown || !HasPlayerSeenCharacterAnim)
            return;
        characterSpawner!.UnloadCharacter(character);
        character = VidoruvurevCharacter.Unknown;
    }

    public override void RefreshGoldenStars() => goldStarGo.SetActiveIfThere(false);

    public override bool IsInProgress() => LevelIndex == ProgressingLevelIndex;

    /// <summary>Who has no heart left is offered new ones, wherever he taps.</summary>
    public override bool IsClickAllowed()
    {
        if (!Document.HasLivesRemaining())
        {
            Services.Of<IVidoruvurevLivesUpsellsController>().LoadAndShowLivesUpsellsView();
            return false;
        }
        return IsInProgress() && IsMapOpen && Services.Of<IVidoruvurevStateHandler>().IsMainViewRoutineFinished;
    }

    public override void OnMokuJumpFromMe() => UpdateLevelNodeShowState();

    public override void OnMokuJumpOnMe()
    {
        UpdateLevelNodeShowState();
        if (!IsInProgress() && Screen is { IsShowFlowFinished: true } screen)
            screen.SetPlayerMarkerTargetNode(this);
    }

    private void ShowBoss(VidoruvurevCharacter boss, int levelIndex)
    {
        if (Array.Find(markers, marker => marker.Character == boss)?.NodeMarkerSprite is { } sprite)
        {
            nodeShineGO.SetActiveIfThere(false);
            nodeImg?.Sprite = sprite;
            greenNodeImg?.Sprite = sprite;
        }
        if (Document.DidPlayerBeatLevel(levelIndex) && HasPlayerSeenCharacterAnim)
            return;
        character = boss;
        characterSpawner!.LoadCharacter(boss, levelIndex, null);
    }
}
