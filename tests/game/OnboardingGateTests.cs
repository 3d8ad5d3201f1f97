namespace Tests.Game;

public class OnboardingGateTests
{
    private const int IntroTrack = 7;

    /// <summary>On the main road a part shows from the level at which it is first met, also while that one is being played.</summary>
    [Theory]
    [InlineData(2, false, false)]
    [InlineData(3, false, true)]
    [InlineData(5, true, true)]
    public void StarsShowFromTheirLevelOn(int playing, bool hasWonLevelThree, bool shows)
    {
        using var table = new DealtTable();
        Lorvane.currentLevelText = playing;
        Lorvane.savedData!.GetOrCreateLevelStatus(0, 3).completed = hasWonLevelThree;

        Assert.Equal(shows, new LorvaneOnboardingConfig { startLevelToShowGoldStarStreakForRegularFlow = 3 }.CanShowGoldStar());
    }

    /// <summary>The player's own record counts only where the configuration looks at it.</summary>
    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void TheRecordPutsAPlayerOnTheNewRoad(bool isRecorded, bool isLookedAt, bool isOn)
    {
        using var table = new DealtTable();
        PlayerData.GetPlayerData().hasNewOnboardingFlow = isRecorded;
        LorvaneGlobals.Inst!.lorvaneOnboardingConfig = new LorvaneOnboardingConfig { canCheckPlayerDataOnboardingState = isLookedAt };

        Lorvane.trackId = IntroTrack;
        var onIsland = LorvaneOnboardingConfig.IsActiveNewIntroIsland();
        Lorvane.trackId = 0;

        Assert.Equal((isOn, isOn, false), (onIsland, LorvaneOnboardingConfig.IsNewOnboardingPath(), LorvaneOnboardingConfig.IsActiveNewIntroIsland()));
        PlayerData.GetPlayerData().hasNewOnboardingFlow = false;
    }

    /// <summary>Each of the two roads teaches it under a name of its own. Who knows it has the button, though he owns none.</summary>
    [Theory]
    [InlineData(false, "ONBOARDING_WILD_TUTORIAL")]
    [InlineData(true, "WILD_TUTORIAL_INTRO_ISLANDS")]
    public void TheWildCardsButtonComesWithItsLesson(bool beganOnBeach, string lesson)
    {
        using var table = new DealtTable();
        PlayerData.GetPlayerData().hasNewOnboardingFlow = beganOnBeach;
        var lessons = Locator.Inst.GetRequiredService<LorvaneFtueController>();

        var before = LorvaneFtueSequenceController.IsButtonKnown(RewardType.WILD);
        lessons.FinishCategory(lesson);

        Assert.Equal((false, true), (before, LorvaneFtueSequenceController.IsButtonKnown(RewardType.WILD)));
        lessons.ResetFTUE(lesson);
        PlayerData.GetPlayerData().hasNewOnboardingFlow = false;
    }

    /// <summary>Undo and the wild card wait for a mistake that explains them, but not for ever. The intro island's levels count, too.</summary>
    [Theory]
    [InlineData(0, 10, false)]
    [InlineData(0, 11, true)]
    [InlineData(6, 4, false)]
    [InlineData(6, 5, true)]
    public void WhoNeverNeededATipHasItsButtonFromTheTwelfthLevelOn(int wonOnIntroIsland, int won, bool shows)
    {
        using var table = new DealtTable();
        foreach (var (track, levels) in ((int, int)[])[(IntroTrack, wonOnIntroIsland), (0, won)])
            for (var level = 0; level < levels; level++)
                PlayerData.GetPlayerData().UpdateLevelProgress(track, level, true, true, true, true);

        Assert.Equal(shows, new LorvaneOnboardingConfig().HasManagedWithoutTips());
    }

    /// <summary>The league's button waits for its celebration on the map. Other roads have a level of that number, too.</summary>
    [Theory]
    [InlineData(29, true)]
    [InlineData(60, false)]
    public void OnlyTheLevelThatOpensTheLeagueHidesItsButton(int won, bool hides)
    {
        using var table = new DealtTable();
        PlayerData.GetPlayerData().hasNewOnboardingFlow = true;
        LorvaneGlobals.Inst!.lorvaneOnboardingConfig =
            new LorvaneOnboardingConfig { canCheckPlayerDataOnboardingState = true, startLevelForLeaderboardsNewOnboardingFlow = 29 };
        for (var level = 0; level < won; level++)
            PlayerData.GetPlayerData().UpdateLevelProgress(0, level, true, true, true, true);

        Assert.Equal(hides, LorvaneOnboardingConfig.Inst!.ShouldHideLeaderboardHudOnResultsForNewOnboarding(29, true));
        PlayerData.GetPlayerData().hasNewOnboardingFlow = false;
    }

    [Fact]
    public void OnlyTheFirstBlockedLevelCounts()
    {
        using var table = new DealtTable();
        var config = new LorvaneOnboardingConfig();
        TrackAndLevel[] blocked = [new(1, 4), new(0, 5)];

        Lorvane.currentLevelText = 4;
        Assert.True(config.ShouldBlockTutorialOnOpenTrackAndLevel(blocked));
        Lorvane.currentLevelText = 5;
        Assert.False(config.ShouldBlockTutorialOnOpenTrackAndLevel(blocked));
    }

    [Theory]
    [InlineData(PowerUp.PowerUpType.None, -1, true)]
    [InlineData(PowerUp.PowerUpType.Hook, 20, false)]
    public void BoostersWaitForTheirLevel(PowerUp.PowerUpType type, int level, bool shows)
    {
        using var table = new DealtTable();
        var config = new LorvaneOnboardingConfig();
        Assert.Equal((level, shows), (config.GetBoosterUnlockLevelForType(type), config.CanShowBoosterOfTypeInGameForNewOnboarding(type)));
    }
}
