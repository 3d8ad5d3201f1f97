/// <summary>Moments at which a character does something.</summary>
public enum VidoruvurevCharacterState
{
    Default = 0,
    OnMainViewShownAfterIntro = 1,
    OnCharacterDefeated = 2,
    OnMainViewShownAfterWin = 3,
    OnMainViewShownAfterDefeat = 4,
    OnLevelGameplayEntrance = 5,
    OnLevelGameplayLoss = 6,
    OnLevelGameplayNearWinning = 7,
    OnLevelGameplayWon = 8,
    OnResultsShownWonLevel = 9,
    OnResultsShownLostLevel = 10,
    OnPreGameShown = 11,
}

/// <summary>What a character does at such a moment. Of several that fit the theme, the last one holds.</summary>
[Serializable]
public class VidoruvurevCharacterStateInfo
{
    public VidoruvurevCharacterState state;

    /// <summary>Unknown is every theme.</summary>
    public VidoruvurevHazardTheme ThemeSpecific;
    public string AnimationName = "";

    /// <summary>One of them is heard.</summary>
    public SfxInfo[] SoundEffects = [];
    public Vector3 CharacterPosition;
    public Vector3 CharacterScale = Vector3.one;

    /// <summary>Degrees.</summary>
    public Vector3 CharacterRotation;

    [Serializable]
    public class SfxInfo
    {
        public string SfxName = "";
        public float SfxDelay;
    }
}

[Serializable]
public class VidoruvurevCharacterPrefabEntry
{
    public VidoruvurevCharacter Character;
    public PrefabInstance? PrefabInstance;
}
