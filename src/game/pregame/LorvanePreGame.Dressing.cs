/*
 * Dresses the pre-game screen to suit gameType. SetGameModeUI first restores the default banner
 * colour and takes off the custom looks, then picks the view for the kind, applies the seasonal
 * theme or the bet-up banner, and initializes the view last. RememberDefaultLook must run before
 * it, while the banner still has its own colour, because that stored colour is what gets restored.
 */
using static LorvaneActiveGameInfo;

/// <summary>The look for each kind of game.</summary>
public partial class LorvanePreGame
{
    /// <summary>
    /// Null for kinds of game that have no view of their own.
    /// </summary>
    private IPreGameGameModeView? _currentPreGameGameModeView;
    private Color defaultStarBannerImageColor = Color.white;
    private Sprite? goldStarGoalDefaultSprite;
    private Sprite? goldStreakGoalDefaultSprite;
    private Sprite? goldSpeedGoalDefaultSprite;

    public bool ClubCompetitionMode => gameType == LorvaneGameType.ClubCompetition;

    public bool SeasonalEventMode => gameType == LorvaneGameType.SeasonalEvent;

    public bool FriendChallengeMode => gameType == LorvaneGameType.FriendChallenge;

    public bool EndOfWorldMode => gameType == LorvaneGameType.EndOfWorld;

    public bool ClubRaceMode => gameType == LorvaneGameType.ClubRace;

    public bool VidoruvurevMode => gameType == LorvaneGameType.Vidoruvurev;

    public bool BetupV2Mode => gameType is LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary;

    /// <summary>A club counts these games.</summary>
    public bool FeatureRequiresPlayCountDeduction => GameKind.Of(gameType).IsCounted;

    public void DisableSeasonalEventUI() => RemoveCurrentTheming();

    private void RememberDefaultLook()
    {
        // Without a left image the default stays white. The right image later gets this same
        // colour.
        if (starBannerLeftImage.Exists())
            defaultStarBannerImageColor = starBannerLeftImage.Color;
        goldStarGoalDefaultSprite = goldStarGoalImage.OrNull()?.Sprite;
        goldStreakGoalDefaultSprite = goldStarStreakImage.OrNull()?.Sprite;
        goldSpeedGoalDefaultSprite = goldStarSpeedImage.OrNull()?.Sprite;
    }

    private void SetGameModeUI()
    {
        SetBannerImageColor(defaultStarBannerImageColor);
        // Must come before the field is assigned again, since it disables the view of the previous
        // kind through that field.
        DisableCustomUIs();
        _currentPreGameGameModeView = gameType switch
        {
            LorvaneGameType.ClubRace => preGameClubRaceView.OrNull(),
            LorvaneGameType.Vidoruvurev => vidoruvurevPreGameView.OrNull(),
            _ => null,
        };
        if (SeasonalEventMode)
        {
            SetBannerImageColor(hideNSeekStarBannerColor);
            SetThemeFromList(_seasonalEventCfg?.GetCurrentThemeIDs());
        }
        if (BetupV2Mode)
            SetupBetupV2UI();
        _currentPreGameGameModeView?.Initialize();
    }

    /// <summary>
    /// Closing the screen calls this as well. Taking off the bet-up banner also shows the title
    /// block and the palm leaves again, even for kinds that had no banner.
    /// </summary>
    private void DisableCustomUIs()
    {
        RemoveCurrentTheming();
        DisableBetupV2UI();
        _currentPreGameGameModeView?.Disable();
    }

    private void SetBannerImageColor(Color color)
    {
        starBannerLeftImage?.Color = color;
        starBannerRightImage?.Color = color;
    }
}
