/// <summary>The plate's looks; one shows at a time.</summary>
public partial class GoldStarsHUDView
{
    /// <summary>
    /// The look that Show falls back on when the kind of game has none of its own.
    /// </summary>
    public GameObject? backgroundTierWood;

    [OptionalReference]
    public GameObject? backgroundTierSilver;

    [OptionalReference]
    public GameObject? backgroundTierGold;

    [OptionalReference]
    public GameObject? backgroundColorBlue;

    [OptionalReference]
    public GameObject? backgroundColorMagenta;

    [OptionalReference]
    public GameObject? backgroundVidoruvurevBoss;

    /// <summary>
    /// Each background has to be in this list, because ShowOnly switches off only what it finds
    /// here.
    /// </summary>
    private GameObject?[] Backgrounds =>
        [backgroundTierWood, backgroundTierSilver, backgroundTierGold, backgroundColorBlue, backgroundColorMagenta, backgroundVidoruvurevBoss];

    /// <summary>
    /// Null matches no background that is there, so each of them goes off.
    /// </summary>
    public void HideBackgroundColors() => ShowOnly(null);

    public void ShowBackgroundTierWood() => ShowOnly(backgroundTierWood);

    public void ShowBackgroundTierSilver() => ShowOnly(backgroundTierSilver);

    public void ShowBackgroundTierGold() => ShowOnly(backgroundTierGold);

    public void ShowBackgroundColorFriendChallenge() => ShowOnly(backgroundColorBlue);

    public void ShowBackgroundColorClubCompetition() => ShowOnly(backgroundColorMagenta);

    public void ShowBackgroundVidoruvurevBoss() => ShowOnly(backgroundVidoruvurevBoss);

    /// <summary>
    /// Switches the others off in the same pass that switches one on. Asking for gold gives one
    /// true and five false; if gold is not assigned, the plate is left with no background.
    /// </summary>
    private void ShowOnly(GameObject? background)
    {
        foreach (var one in Backgrounds)
            one.SetActiveIfThere(one == background);
    }
}
