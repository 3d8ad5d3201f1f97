/// <summary>A scripted conversation of some characters, step by step.</summary>
[Serializable]
public class StorySequenceCfg
{
    public string id = "";
    public StoryType storyType;
    public StoryStepCfg[] steps = [];
}

[Serializable]
public class StoryStepCfg
{
    /// <summary>What is said, or its key; "{0}" stands for the player's name.</summary>
    public string stepKey = "";
    public StepType stepType = StepType.Conversation;

    /// <summary>Waits until the characters of the step before have come or gone.</summary>
    public bool waitForLastStep = true;
    public StoryCharacter character;
    public string characterAnim = "";
    public Vector3 characterPos;

    /// <summary>Zero leaves the character as large as it is.</summary>
    public Vector3 characterScale;
    public StoryCharacterLocator characterLocator;
    public CharacterGroupBehavior characterGroupBehavior;
    public float preSequenceDelay;
    public float postSequenceDelay;

    /// <summary>Seconds before the player can go on.</summary>
    public float playerInputDelay = 1;

    /// <summary>Goes on by itself.</summary>
    public bool autoPlayNext;
}

public enum StoryType
{
    none = 0,
    ClubSeasonalEvent = 1,
    BetupV2 = 2,
}

public enum StoryCharacter
{
    Namaka = 0,
    Seahorse = 1,
    Curly = 2,
    Tessick = 3,
}

public enum StoryCharacterLocator
{
    Left = 0,
    Right = 1,
    Center = 2,
}

public enum CharacterGroupBehavior
{
    None = 0,
    Show = 1,
    Hide = 2,
}

public enum StepType
{
    None = 0,
    Conversation = 1,
}

public class StorySequenceCfgDB : DataAsset
{
    public StorySequenceCfg[] StorySequenceCfgs = [];

    public static StorySequenceCfgDB? Inst => LorvaneGlobals.Inst?.storySequenceDB;
}

public interface IStorySequenceCfgWrapper
{
    StoryStepCfg[]? GetStoryStepsByType(StoryType storyType);
}

public sealed class StorySequenceCfgWrapper : IStorySequenceCfgWrapper
{
    public StoryStepCfg[]? GetStoryStepsByType(StoryType storyType) =>
        Array.Find(StorySequenceCfgDB.Inst?.StorySequenceCfgs ?? [], story => story.storyType == storyType)?.steps;
}
