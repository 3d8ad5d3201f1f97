/// <summary>What leagues and events add to the results.</summary>
public partial class LorvaneResults
{
    /// <summary>
    /// Stands for completion, redStar2 for time and redStar3 for streak. The view may lack any of
    /// them, so they are reached through OrNull.
    /// </summary>
    [OptionalReference]
    public Animator? redStar1;

    [OptionalReference]
    public Animator? redStar2;

    [OptionalReference]
    public Animator? redStar3;

    [OptionalReference]
    public GameObject? redStar1X2GO;

    [OptionalReference]
    public GameObject? redStar2X2GO;

    [OptionalReference]
    public GameObject? redStar3X2GO;

    /// <summary>
    /// Replaces the picture of all three earned stars while they serve as shovels;
    /// goldStarAsShovelSprite goes to their sub-images.
    /// </summary>
    [OptionalReference]
    public Sprite? goldStarAsShovelSpriteEarned;

    [OptionalReference]
    public Sprite? goldStarAsShovelSprite;

    [OptionalReference]
    public GameObject? hideNSeekResultsUIPrefabGO;

    [OptionalReference]
    public GameObject? clubRaceResultsUIPrefabGO;

    /// <summary>Red stars of this game that are still to be shown.</summary>
    [NotStored]
    public bool newRedStar1;

    /// <summary>
    /// Set by ShowRedStars with the other two. While it is true, the time star stays locked even if
    /// the player's data already holds it.
    /// </summary>
    [NotStored]
    public bool newRedStar2;

    [NotStored]
    public bool newRedStar3;

    [NotStored]
    public long totalTributeContribution;

    [NotStored]
    public int tributeContributionFromBenefit;

    [NotStored]
    public int clubSeasonalEventClubPoints;

    [NotStored]
    public int animalSanctuaryClubPoints;

    private const int clubRaceScoreObjAmount = 1;

    private List<GameObject> spawnedScoreObjects = [];
    private ISeasonalEventConfig? seasonalEventCfg;

    /// <summary>Scores that are still flying to their place.</summary>
    public static List<AnimateToTarget> ActiveAnimateToTargets { get; } = [];

    /// <summary>
    /// On removal the config passed in isn't compared with the one held; the field is cleared
    /// either way.
    /// </summary>
    private void AddOrRemoveSeasonalEventCfg(ISeasonalEventConfig cfg, bool isAdding) => seasonalEventCfg = isAdding ? cfg : null;

    /// <summary>In a league, with those that the level has brought before.</summary>
    private void ShowRedStars()
    {
        var isLeague = redStarAvailability.AvailableForGamePlay();
        // Without a league or player data, the three new flags become false and no star counts as
        // held.
        var player = isLeague ? LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() : null;
        (newRedStar1, newRedStar2, newRedStar3) = player?.TakeNewStars() ?? default;
        var held = player?.GetRedStarLevel();
        // A star that is held but new plays "locked" for now, since it is still to be shown as
        // won. One held from before plays "held" at once.
        Show(redStar1, held is { completion: true } && !newRedStar1);
        Show(redStar2, held is { time: true } && !newRedStar2);
        Show(redStar3, held is { streak: true } && !newRedStar3);

        void Show(Animator? star, bool isHeld)
        {
            // Outside a league the star is switched off altogether, whatever its state.
            star.OrNull()?.GameObject.SetActive(isLeague);
            PlayAll(isHeld ? "held" : "locked", star);
        }
    }

    /// <summary>While clubs dig for gold, stars are shovels, and the button says what they are good for.</summary>
    private void ChangeStarsToShovel()
    {
        foreach (var earned in new[] { goldStarGoalImage, goldStarStreakImage, goldStarSpeedImage })
            earned.OrNull()?.Sprite = goldStarAsShovelSpriteEarned;
        SetSockets(goldStarAsShovelSprite);
    }

    private void SetSockets(Sprite? picture)
    {
        // Images that the layout lacks are skipped, so the others still get their picture.
        foreach (var socket in new[] { goldStarGoalSubImage, goldStarStreakSubImage, goldStarSpeedSubImage })
            socket.OrNull()?.Sprite = picture;
    }

    private void ChangeNextButtonToClubCompetitionCopy()
    {
        // Comes before the condition, so it also takes effect when no star was earned or no
        // competition is active.
        EnsureNextButtonIsDefault();
        // One star of the three is enough, and the competition's status is asked only then.
        if ((wasCompletionStarEarned || wasStreakStarEarned || wasSpeedStarEarned)
            && Services.Of<IClubCompetitionUIManager>().CurrentClubCompetitionStatus() == ClubCompetitionStatus.ACTIVE)
            nextBtnText.OrNull()?.Text = Text.Inst.TranslateIfContains("cc_use_shovels");
    }
}
