/*
 * Tests how a story is chosen and how the dog's story plays before level 9. The first test fills a
 * bare loader with conditional stories and asks it directly. The second plays the level through
 * RoadPlayer, by way of the map, the story and the table to a win, and follows the story by the
 * name of its current screen.
 */
using Tests.Road;
using static LorvaneActiveGameInfo;
using static LorvaneCutSceneLoader;

namespace Tests.Home;

/// <summary>The dog's story before the level that leads to his treasure, and what he does at the table.</summary>
public sealed class CutsceneTests : IDisposable
{
    private const int Level = 9;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-story").FullName;

    /// <summary>
    /// Null when no cutscene exists or it has no current screen, which is how the tests see that
    /// the story is over. Two cutscenes at once would throw.
    /// </summary>
    private static string? Screen => SceneManager.FindComponents<Cutscene>().SingleOrDefault()?.GetCurrentScreen()?.name;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(9, UNINIT_INDEX, UNINIT_INDEX, null, "trail")]
    [InlineData(9, UNINIT_INDEX, 3, null, null)]
    [InlineData(8, UNINIT_INDEX, UNINIT_INDEX, "Ice", "frost")]
    [InlineData(UNINIT_INDEX, 2, UNINIT_INDEX, "", "end")]
    [InlineData(8, UNINIT_INDEX, 4, null, null)]
    public void Each_moment_has_the_first_story_that_fits(int level, int ending, int eventLevel, string? theme, string? expected)
    {
        var loader = new GameObject().AddComponent<LorvaneCutSceneLoader>();
        // The order matters, because the first story whose conditions are met is taken. For theme
        // "Ice" that is "frost", which stands before "both". Level 9 gives "trail", but not when
        // an event level is passed as well.
        loader.conditionalCutscenes =
        [
            Story("trail", new CutSceneCondition { conditionType = CutSceneConditionType.ByTrackAndLevel, level = 9 }),
            Story("frost", new CutSceneCondition { conditionType = CutSceneConditionType.ByTheme, themeId = "Ice" }),
            Story("both", new CutSceneCondition { conditionType = CutSceneConditionType.ByTheme, themeId = "Ice" }, new CutSceneCondition { conditionType = (CutSceneConditionType)9 }),
            Story("end", new CutSceneCondition { conditionType = CutSceneConditionType.ByEndingIndex, endingIndex = 2 }),
        ];
        loader.GetCutSceneThatMeetsConditions(LorvaneGameType.Normal, 0, level, ending, theme, eventLevel);
        Assert.Equal(expected, loader.currentConditionalCutscene?.id);
        // Asked with the same values, the loader must say yes exactly when a story was found.
        Assert.Equal(expected != null, loader.IsSpecificCutSceneLoaded(LorvaneGameType.Normal, 0, level, ending, theme, eventLevel));

        static ConditionalCutScene Story(string id, params CutSceneCondition[] conditions) => new() { id = id, conditions = conditions };
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dog_finds_a_trail_and_runs_for_a_win(bool isKnown)
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        // Must be set before the level is chosen, since a level that was played before offers the
        // skip button and a new one does not.
        if (isKnown)
            Lorvane.savedData!.GetOrCreateLevelStatus(PlayfieldDataDB.MAIN_TRACK_ID, Level).timesPlayed = 1;
        player.ChooseLevel();
        player.Click("play/button");
        player.StepUntil("the dog barks", static () => Screen == "barks");
        Assert.Equal(isKnown, player.Find("Skip Story/skip") != null);
        if (isKnown)
            player.Click("Skip Story/skip");
        else
        {
            // A new player has to tap twice: the first tap leads to the explanation, the second
            // leaves it. Tapping again before that screen is reached would not test the
            // explanation.
            player.Click("Trail(Clone)/tap");
            player.StepUntil("the guide explains it", static () => Screen == "is explained", 1);
            player.Click("Trail(Clone)/tap");
        }
        // Both ways meet here: whether skipped or tapped through, the story must end in a dealt
        // level with no screen and no skip button left.
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay, 12);
        Assert.Null(Screen);
        Assert.Null(player.Find("Skip Story/skip"));

        var pet = LorvaneZuvAnimController.Inst!;
        Assert.Equal("ready", pet.ZuvEventStates.currentState);
        player.WinLevel();
        // The state must have changed as soon as WinLevel returns, before the wait for the dog's
        // exit.
        Assert.NotEqual("ready", pet.ZuvEventStates.currentState);
        // Only an animator on an object named "dog" holds up this wait. Others under the pet may
        // stay active.
        player.StepUntil("the dog is gone", () => pet.GameObject.GetComponentsInChildren<Animator>(true).All(static dog => dog.GameObject.Name != "dog" || !dog.GameObject.ActiveSelf), 8);
        player.AssertContent();
    }
}
