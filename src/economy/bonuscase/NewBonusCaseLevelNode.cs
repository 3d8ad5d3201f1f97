/*
 * Draws one level of the current track and enters it when pressed. The case's page calls Refresh
 * with the number for this place, and Refresh reads the saved status of that level and the one
 * before it to choose between the locked and the open look. Gold stars come from the saved status,
 * red stars from the player's data for the current event. A press reads the number back from the
 * label, so Refresh has to have run first.
 */
using System.Globalization;

/// <summary>One level in the case, with its stars.</summary>
public class NewBonusCaseLevelNode : Component
{
    public BetterButton? btn;
    public GameObject? goldStarGroup;
    public GameObject? redStarGroup;
    public GameObject? lockGO;

    [OptionalReference]
    public Image? nodeImg;
    public Image? completionGoldStar;
    public Image? speedGoldStar;
    public Image? streakGoldStar;
    public Image? completionRedStar;
    public Image? speedRedStar;
    public Image? streakRedStar;
    public Sprite? goldStarSprite;
    public Sprite? redStarSprite;
    public Sprite? goldStarEmptySprite;
    public Sprite? redStarEmptySprite;
    public Label? levelText;
    public Label? levelTextLocked;

    /// <summary>A level opens when the one before it is won.</summary>
    public void Refresh(int levelId)
    {
        var number = levelId.ToString(CultureInfo.InvariantCulture);
        levelText?.Text = number;
        levelTextLocked?.Text = number;
        var level = Find(levelId);
        // Level 1 has no level before it and needs just its own status. Level 11 also needs level
        // 10 to be completed. A place without a status stays locked, as can happen behind the end
        // of a track on its last page.
        var isOpen = level != null && (levelId == 1 || Find(levelId - 1)?.completed == true);
        lockGO?.SetActive(!isOpen);
        levelTextLocked?.GameObject.SetActive(!isOpen);
        levelText?.GameObject.SetActive(isOpen);
        goldStarGroup?.SetActive(isOpen);
        btn?.Interactable = isOpen;
        // The star images can keep their old sprites here, because both groups that hold them are
        // hidden.
        if (!isOpen)
        {
            redStarGroup?.SetActive(false);
            return;
        }
        Show(completionGoldStar, level!.completed, goldStarSprite, goldStarEmptySprite);
        Show(speedGoldStar, level.speeded, goldStarSprite, goldStarEmptySprite);
        Show(streakGoldStar, level.streaked, goldStarSprite, goldStarEmptySprite);
        ShowRedStars(levelId);
    }

    public void OnLevelNodeClicked()
    {
        // Closes without resetting the track id, as the level chosen next is a number on that
        // track.
        NewBonusCaseController.Inst.OrNull()?.AutoCloseFromEnteringLevel();
        // Parsed with the same invariant culture that Refresh formats with, so the number survives
        // the way through the label.
        Lorvane.SetBonusLevel(int.TryParse(levelText?.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var level) ? level : 0);
        LorvanePreGame.LoadAndCall(static preGame => preGame.OrNull()?.Show(), false, false);
    }

    private static LevelStatusData? Find(int levelId) => Lorvane.savedData?.GetExistingLevelStatus(Lorvane.TrackId, levelId);

    /// <summary>
    /// A star that isn't assigned is skipped.
    /// </summary>
    private static void Show(Image? star, bool isWon, Sprite? won, Sprite? missing) => star?.Sprite = isWon ? won : missing;

    private void ShowRedStars(int levelId)
    {
        redStarGroup?.SetActive(Services.Of<IRedStarAvailability>().AvailableOnLevelNodes());
        // Null when there is no event data or no entry for the level, and then the three stars
        // show as empty.
        var won = LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.GetRedStarLevel(Lorvane.TrackId, levelId);
        Show(completionRedStar, won?.completion == true, redStarSprite, redStarEmptySprite);
        Show(speedRedStar, won?.time == true, redStarSprite, redStarEmptySprite);
        Show(streakRedStar, won?.streak == true, redStarSprite, redStarEmptySprite);
    }
}
