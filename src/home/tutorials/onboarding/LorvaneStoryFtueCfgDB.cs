/// <summary>The stories that are told in or after levels.</summary>
public class LorvaneStoryFtueCfgDB : DataAsset
{
    public StoryData[] storyData = [];

    public static LorvaneStoryFtueCfgDB? Inst => LorvaneGlobals.Inst?.lorvaneStoryFtueCfg;

    /// <summary>Empty if there is none.</summary>
    public string CheckAndGetStoryDataForLevelAndType(int trackId, int levelId, MokuStoryType type) =>
        Array.Find(storyData, story => story.track == trackId && story.level == levelId && story.storyType == type) is { } found
            ? StoryWords.Of(found.textKey)
            : "";
}

public class StoryData
{
    public int track;
    public int level;
    public MokuStoryType storyType;
    public string textKey = "";
}
