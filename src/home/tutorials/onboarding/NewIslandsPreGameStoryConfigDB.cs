/// <summary>
/// Finds the pre-game text for a track and level in a list that the data asset holds. The first
/// node matching both numbers is used, its text goes through StoryWords.Of, and no match gives an
/// empty string. StoryTipsService decides which track and level to ask for.
/// </summary>
public interface INewIslandsPreGameStoryConfigDB
{
    string GetStoryOrTipTextForTrackAndLevel(int trackId, int levelId);
}

/// <summary>What the pre-game screen tells about the first levels.</summary>
public class NewIslandsPreGameStoryConfigDB : DataAsset, INewIslandsPreGameStoryConfigDB
{
    public List<StoryOrTipNode> levelToStoryTextMap = [];

    public static NewIslandsPreGameStoryConfigDB? Inst => LorvaneGlobals.Inst?.newIslandsPreGameStoryConfig;

    public string GetStoryOrTipTextForTrackAndLevel(int trackId, int levelId) =>
        levelToStoryTextMap.Find(node => node.trackId == trackId && node.levelId == levelId) is { } found
            ? StoryWords.Of(found.storyOrTipText)
            : "";
}

public class StoryOrTipNode
{
    public int trackId;
    public int levelId;

    /// <summary>A key, or the text itself.</summary>
    public string storyOrTipText = "";
}
