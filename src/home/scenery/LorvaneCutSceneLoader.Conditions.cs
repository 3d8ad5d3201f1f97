/*
 * Chooses the story for a moment of the game by holding the moment against the conditions of each
 * story. GetCutSceneThatMeetsConditions keeps its choice in currentConditionalCutscene, from which
 * the loading and playing methods work and which the two questions about a loaded story look at.
 * CleanUpCutscene empties it again.
 */
using static LorvaneActiveGameInfo;

/// <summary>Which story belongs to which moment.</summary>
public partial class LorvaneCutSceneLoader
{
    /// <summary>
    /// True as soon as a story is chosen; its content may still be on its way.
    /// </summary>
    public bool IsCutSceneLoaded() => currentConditionalCutscene != null;

    public bool IsSpecificCutSceneLoaded(LorvaneGameType activeGameType, int track, int level, int endingIndex, string? themeId, int gameTypeLevel) =>
        currentConditionalCutscene is { } loaded
        && DoesCutSceneMeetConditions(activeGameType, track, level, endingIndex, themeId, gameTypeLevel, loaded);

    /// <summary>Answers the template of the story, and remembers whose it is.</summary>
    public Transform? GetCutSceneThatMeetsConditions(
        LorvaneGameType activeGameType, int track, int level, int endingIndex, string? themeId, int gameTypeLevel)
    {
        // The order in the array decides when several stories fit. If none does, the former choice
        // is overwritten with null.
        currentConditionalCutscene = Array.Find(conditionalCutscenes,
            scene => DoesCutSceneMeetConditions(activeGameType, track, level, endingIndex, themeId, gameTypeLevel, scene));
        return currentConditionalCutscene?.prefab;
    }

    /// <summary>One without conditions fits every moment.</summary>
    public static bool DoesCutSceneMeetConditions(LorvaneGameType activeGameType, int track, int level, int endingIndex, string? themeId,
        int gameTypeLevel, ConditionalCutScene candidate) => Array.TrueForAll(candidate.conditions, condition => condition.conditionType switch
    {
        CutSceneConditionType.ByTrackAndLevel => track == condition.track && gameTypeLevel == UNINIT_INDEX && level == condition.level,
        CutSceneConditionType.ByGameTypeAndLevel => activeGameType == condition.gameType && gameTypeLevel == condition.gameTypeLevel,
        CutSceneConditionType.ByTheme => themeId == condition.themeId,
        CutSceneConditionType.ByEndingIndex => endingIndex == condition.endingIndex,
        _ => false,
    });

    public enum CutSceneConditionType
    {
        /// <summary>
        /// Holds only when no level of a game type is given: track 2, level 5 can fit with
        /// gameTypeLevel -1, but not with 3.
        /// </summary>
        ByTrackAndLevel,
        ByGameTypeAndLevel,
        ByTheme,
        ByEndingIndex,
    }

    [Serializable]
    public class ConditionalCutScene
    {
        public string id = "";

        /// <summary>A story, a timeline, or the place into which a downloaded story comes.</summary>
        public Transform? prefab;

        /// <summary>Of a timeline.</summary>
        public float speed = 1;
        public bool hideActors;
        public CutSceneCondition[] conditions = [];
    }

    [Serializable]
    public class CutSceneCondition
    {
        /// <summary>
        /// Decides which of the fields below are compared; the others are ignored.
        /// </summary>
        public CutSceneConditionType conditionType;
        public int track;
        public int level;
        public LorvaneGameType gameType;
        public int gameTypeLevel;
        public string themeId = "";
        public int endingIndex;
    }
}
