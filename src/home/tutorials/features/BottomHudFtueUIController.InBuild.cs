/// <summary>The introductions that come with the game.</summary>
public partial class BottomHudFtueUIController
{
    /// <summary>
    /// Each introduction has its pictures in one of these arrays. One left empty counts as not
    /// loadable: DoInitializeFtueAndShow then logs an error and unloads the dialog.
    /// </summary>
    public GameObject[] lbFtueImages = [];
    public GameObject[] zuvImages = [];
    public GameObject[] luckyZuvImages = [];
    public GameObject[] starBonusImages = [];
    public GameObject[] starBonusBashImages = [];
    public GameObject[] moreCardsHelperCardsImages = [];
    public GameObject[] boomerangImages = [];
    public GameObject[] hazardDinoImages = [];
    public GameObject[] splitCardImages = [];
    public GameObject[] kangarooImages = [];
    public GameObject[] hazardFlyingCardImages = [];

    /// <summary>
    /// Matched to the pictures by index: the key at 0 gives the words under the picture at 0. A
    /// picture without a key is shown without words, and an error is logged.
    /// </summary>
    public string[] lbFtueLocalizedKeys = [];
    public string[] zuvFtueLocalizedKeys = [];
    public string[] starBonusLocalizedKeys = [];
    public string[] starBonusBashLocalizedKeys = [];
    public string[] moreCardsHelperCardsLocalizedKeys = [];
    public string[] boomerangLocalizedKeys = [];
    public string[] hazardDinoLocalizedKeys = [];
    public string[] splitCardLocalizedKeys = [];
    public string[] kangarooLocalizedKeys = [];
    public string[] hazardFlyingCardLocalizedKeys = [];

    /// <summary>
    /// Takes every type that ShouldSideloadFtue turns down, including those whose feature is off at
    /// the moment. These have no case here and end in the default branch.
    /// </summary>
    private void TrySetupInBuildFtue(FtueType type)
    {
        switch (type)
        {
            case FtueType.FTUE_LB:
                Present(lbFtueImages, lbFtueLocalizedKeys, "rsl_label", "leaderboard");
                // The level to beat is the one before the unlock level: a feature that opens at 12
                // asks for 11. Without a config the built-in default level is used.
                _levelToBeatToUnlock = (UnlockFtueConfig.Inst?.GetLBUnlockLevel ?? UnlockFtueConfig.defaultLBUnlockLevel) - 1;
                // Leaves before the banner is switched off below, so the leaderboard alone keeps
                // the caller's showBanner.
                return;
            case FtueType.FTUE_STAR_BONUS:
                Present(starBonusImages, starBonusLocalizedKeys, "star_bonus_main_title", "star_bonus");
                break;
            case FtueType.FTUE_ZUV:
                Present(zuvImages, zuvFtueLocalizedKeys, "ftue_zuv_title", "zuv");
                break;
            case FtueType.FTUE_LUCKY_ZUV:
                // Has its own pictures and title but shares words and analytics action with the
                // case above, so a change to those keys shows in both.
                Present(luckyZuvImages, zuvFtueLocalizedKeys, "ftue_lucky_zuv_title", "zuv");
                break;
            case FtueType.FTUE_STAR_BONUS_BASH:
                Present(starBonusBashImages, starBonusBashLocalizedKeys, "star_bonus_bash_main_title", "star_bonus_bash");
                // Present doesn't touch the subtitle. The caller has emptied it, so the other
                // cases show none.
                _subtitle = "star_bonus_bash_sub_title";
                break;
            case FtueType.FTUE_MORE_CARDS_HELPER_CARDS:
                Present(moreCardsHelperCardsImages, moreCardsHelperCardsLocalizedKeys, "more_cards_helper_cards_ftue_title", "more_cards_helper_cards");
                break;
            case FtueType.FTUE_BOOMERANG:
                Present(boomerangImages, boomerangLocalizedKeys, "boomerang_tutorial_title", "boomerang_ftue");
                break;
            case FtueType.FTUE_HAZARD_DINO:
                Present(hazardDinoImages, hazardDinoLocalizedKeys, "dinoEgg_tutorial_title", "hazardDino_ftue");
                break;
            case FtueType.FTUE_SPLIT_CARD:
                Present(splitCardImages, splitCardLocalizedKeys, "splitCard_tutorial_title", "splitCard_ftue");
                break;
            case FtueType.FTUE_KANGAROO:
                Present(kangarooImages, kangarooLocalizedKeys, "kangaroo_tutorial_title", "kangaroo_ftue");
                break;
            case FtueType.FTUE_HAZARD_FLYING_CARD:
                Present(hazardFlyingCardImages, hazardFlyingCardLocalizedKeys, "flyingCard_tutorial_title", "hazardFlyingCard_ftue");
                break;
            default:
                // The pictures stay empty here, which makes the caller unload the dialog instead
                // of showing it.
                action = type.ToString();
                HOKU.Error("InitializeFtueAndShow does not support FtueType =", HOKU.Topic.FTUE, $"action = {action}");
                break;
        }
        // These introductions set no level to beat, so there is nothing a banner could name.
        _checkToShowBanner = false;
    }

    private void Present(GameObject[] images, string[] keys, string titleKey, string analyticsAction) =>
        (_images, _keys, _ftueLabel, action) = (images, keys, titleKey, analyticsAction);
}
