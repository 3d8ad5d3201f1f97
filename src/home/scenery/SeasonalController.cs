/// <summary>
/// Decides which season holds for the player and dresses the game to match. CheckSeasonal does the
/// full round: it clears old effects, switches props, tints water, starts at most one effect and
/// hands the season to the card managers. It has to be called again after the season, level or time
/// of day changes, as nothing here watches them. Props and waters that register later are dressed
/// as they are added. SeasonalControllerWrapper answers the same question for callers when there
/// may be no controller.
/// </summary>
public interface ISeasonalController
{
    string GetSeason();
}

public sealed class SeasonalControllerWrapper : ISeasonalController
{
    public string GetSeason()
    {
        if (SeasonalController.Inst is { } controller && controller.Exists())
            return controller.GetSeason();
        // To the caller a missing controller looks like a time without a season; only the log
        // tells them apart.
        HOKU.Error("SeasonalControllerWrapper.GetSeason returning none due to lack of LiveOps data", HOKU.Topic.SOLITAIRE_GAME);
        return SeasonalController.SEASON_NONE;
    }
}

/// <summary>Dresses the game for a season: props in their holiday variants, something in the air, tinted water, seasonal cards.</summary>
public class SeasonalController : Component
{
    /// <summary>
    /// These are compared with the configured season exactly, case included. A value such as
    /// "christmas" would leave the normal props, untinted water and no effect.
    /// </summary>
    public const string SEASON_NONE = "none";
    public const string SEASON_CHRISTMAS = "Christmas";
    public const string SEASON_PATRIC = "Patrick";
    public const string SEASON_THANKSGIVING = "Thanksgiving";
    public const string SEASON_VALETINE = "Valentine";

    /// <summary>
    /// The level itself counts: with 19, a player at 19 gets the season and one at 18 gets "none".
    /// </summary>
    public static int MinLevelForSeasons = 19;

    /// <summary>Set by the live configuration.</summary>
    public string season = SEASON_NONE;

    /// <summary>Also while no game begins.</summary>
    public bool showParticleFx;

    /// <summary>For Christmas, Thanksgiving, nothing, and Valentine's Day.</summary>
    public GameObject?[] particles = [];
    public GameObject[] normalMokuGOs = [];
    public GameObject[] christmasMokuGOs = [];
    public GameObject[] patrickMokuGOs = [];
    public Color santaHatDayColor;
    public Color santaHatSunsetColor;
    public Color santaHatNightColor;
    public Color patrickWaterDayColor = new(0, 0.6f, 0.3f, 0.7f);
    public Color patrickWaterSunsetColor = new(0.4f, 0.5f, 0.3f, 0.7f);
    public Color patrickWaterNightColor = new(0, 0.35f, 0.35f, 0.7f);
    public Color patrickMapWaterColor = new(0.4f, 1, 0.4f, 1);

    private readonly LinkedList<SeasonalMokuControl> SeasonalMokuCtrls = [];
    private readonly LinkedList<SeasonalWater> waters = [];

    public static SeasonalController? Inst { get; protected set; }

    /// <summary>
    /// Worked out anew at each call, so a player who reaches the level gets another answer at once,
    /// though what is already dressed waits for CheckSeasonal.
    /// </summary>
    public string GetSeason() => MeetsLevelRequirementForSeasonalChanges() ? season : SEASON_NONE;

    /// <summary>
    /// Without a running game the requirement counts as not met.
    /// </summary>
    public static bool MeetsLevelRequirementForSeasonalChanges() =>
        Lorvane.Inst is { } game && game.Exists() && game.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= MinLevelForSeasons;

    public void CheckSeasonal()
    {
        // Effects are made as children of this object, so without this each call would add
        // another. Everything below this object is destroyed, so nothing lasting should be placed
        // there.
        ClearFX();
        Dress(SEASON_NONE);
        var now = GetSeason();
        Dress(now);
        foreach (var water in waters)
            water.Take(ColorOf(water));
        // Picks slot 0, 1 or 3; slot 2 is never picked. Other seasons give -1, for which
        // ElementAtOrDefault returns null, as it does when the array is too short.
        var effect = particles.ElementAtOrDefault(now switch { SEASON_CHRISTMAS => 0, SEASON_THANKSGIVING => 1, SEASON_VALETINE => 3, _ => -1 });
        if (effect.Exists() && (showParticleFx || LorvaneActiveGameInfo.Inst is { IsGameStarting: true }))
            Instantiate(effect, Transform).SetActive(true);
        Services.Of<ICardBackManager>().SetCardBackFromSeason(now, true);
        Services.Of<ICardFrontManager>().SetCardFrontFromSeason(now, true);
    }

    public void ClearFX() => Transform.DestroyChildren();

    public void PauseFX() => SwitchFX(false);

    public void ResumeFX() => SwitchFX(true);

    public void AddSeasonalMoku(SeasonalMokuControl control)
    {
        // Dressing comes before the check for duplicates, so adding a prop again refreshes it
        // without listing it twice.
        control.Dress(GetSeason());
        if (!SeasonalMokuCtrls.Contains(control))
            SeasonalMokuCtrls.AddLast(control);
    }

    public void RemoveSeasonalMoku(SeasonalMokuControl control)
    {
        // A prop that leaves goes back to its normal variant, since later rounds no longer reach
        // it.
        control.Dress(SEASON_NONE);
        SeasonalMokuCtrls.Remove(control);
    }

    internal void AddWater(SeasonalWater water)
    {
        // There is no check for duplicates and RemoveWater takes out one entry, so each water
        // should be added once.
        waters.AddLast(water);
        water.Take(ColorOf(water));
    }

    internal void RemoveWater(SeasonalWater water) => waters.Remove(water);

    /// <summary>
    /// The newest controller takes the place, which is why OnDestroyed clears it only if it is
    /// still its own.
    /// </summary>
    protected override void OnCreated() => Inst = this;

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>Only two seasons have props of their own.</summary>
    internal static void Dress(string season, GameObject[] normal, GameObject[] christmas, GameObject[] patrick)
    {
        // Thanksgiving and Valentine's Day keep the normal props. A prop should stand in one list
        // only, as the later call wins: one in both normal and christmas would be hidden outside
        // Christmas.
        Switch(normal, season is not (SEASON_CHRISTMAS or SEASON_PATRIC));
        Switch(christmas, season == SEASON_CHRISTMAS);
        Switch(patrick, season == SEASON_PATRIC);

        static void Switch(GameObject[] props, bool on)
        {
            foreach (var prop in props)
                prop.OrNull()?.SetActive(on);
        }
    }

    private void Dress(string now)
    {
        Dress(now, normalMokuGOs, christmasMokuGOs, patrickMokuGOs);
        foreach (var control in SeasonalMokuCtrls)
            control.Dress(now);
    }

    /// <summary>
    /// Reaches only the effects present now; one that CheckSeasonal makes during a pause starts
    /// active.
    /// </summary>
    private void SwitchFX(bool on)
    {
        foreach (var effect in Transform.Children)
            effect.GameObject.SetActive(on);
    }

    /// <summary>None outside its season.</summary>
    private Color? ColorOf(SeasonalWater water) => GetSeason() != SEASON_PATRIC ? null
        : water.isMap ? patrickMapWaterColor
        : Lorvane.Inst?.GetCurrentPlayfieldData()?.timeOfDay switch
        {
            LorvaneGetAways.TimeOfDay.night => patrickWaterNightColor,
            LorvaneGetAways.TimeOfDay.sunset => patrickWaterSunsetColor,
            _ => patrickWaterDayColor,
        };
}

/// <summary>A prop with variants for the holidays.</summary>
public sealed class SeasonalMokuControl : Component
{
    public GameObject[] normalMokuGOs = [];
    public GameObject[] christmasMokuGOs = [];
    public GameObject[] patrickMokuGOs = [];

    internal void Dress(string season) => SeasonalController.Dress(season, normalMokuGOs, christmasMokuGOs, patrickMokuGOs);

    /// <summary>
    /// If there is no controller at this step, the prop is not registered and keeps the look it
    /// has.
    /// </summary>
    protected override void OnFirstStep() => SeasonalController.Inst.OrNull()?.AddSeasonalMoku(this);

    protected override void OnDestroyed() => SeasonalController.Inst.OrNull()?.RemoveSeasonalMoku(this);
}
