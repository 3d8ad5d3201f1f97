/*
 * Counts up at the results what the last game earned, in one view for each kind of game. Show
 * switches the view on and starts DoCount, which runs up to the points without the bonus, waits,
 * and after an encounter adds the bonus and shows the total. The numbers come from the
 * participant's last game, the name under them from the subclass. Hide plays an animation and
 * switches the view off a second later, and the handle in leaving lets Show cancel that. The
 * generic class keeps one instance for each kind.
 */
using System.Collections;

public interface IClubRaceInGameScoreView
{
    void Show(float delayForResultsUI);

    void Hide();
}

/// <summary>What a game has brought the club's boat, counted up below the results. Each kind of game has its own picture.</summary>
public abstract class ClubRaceInGameScoreView : Component, IClubRaceInGameScoreView
{
    private const float CountSeconds = 1, BonusSeconds = 2.3f, HideSeconds = 1;

    public Animator? animator;
    public GameObject? encounterGrp;
    public Label? encounterBonusText;
    public Label? pointsText;
    public Label? gameModeNameText;

    private CoroutineHandle? leaving;

    protected abstract string NameKey { get; }

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <summary>Whoever has just played his last game of the day may not play on, but has played.</summary>
    private static bool IsRaceOver => Race.GetClubRaceState() switch
    {
        ClubRaceState.QUALIFICATION or ClubRaceState.QUALIFICATION_END => false,
        ClubRaceState.ACTIVE => !Race.CheckPlayerEligibleToPlay(),
        _ => true,
    };

    public void Show(float delayForResultsUI)
    {
        // Stops a switch-off still pending from Hide, which would blank the view during the count.
        leaving?.Stop();
        GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "Show", waitToEnableAnimator: true);
        UpdateMgr.Inst.StartSequence(GameObject, DoCount(delayForResultsUI));
        gameModeNameText!.Text = IsRaceOver ? Text.Inst.TranslateIfContains("cr_race_ended_text") : Text.Inst.OneOrMany(NameKey, LastGame().Total);
    }

    public void Hide() => leaving = Leave(this, animator);

    /// <summary>Gone after its animation, unless it is stopped because the view is wanted again.</summary>
    internal static CoroutineHandle Leave(Component view, Animator? animator)
    {
        AnimatorHelper.PlayAnimation(animator, "Hide", waitToEnableAnimator: true);
        // The caller has to keep this handle: stopping it is the only way here to keep the view on
        // once the hiding has begun. The view may be destroyed within the second, hence the check.
        return UpdateMgr.Inst.DelayedCall(HideSeconds, () =>
        {
            if (view.Exists())
                view.GameObject.SetActive(false);
        });
    }

    private IEnumerator DoCount(float delay)
    {
        encounterGrp!.SetActive(false);
        // An earlier encounter leaves the bonus gradient on the points, so it is taken off before
        // each count.
        pointsText!.Gradient = null;
        var (total, bonus) = LastGame();
        for (var elapsed = 0f; elapsed < CountSeconds; elapsed += Clock.Delta)
        {
            // With a total of 120 and a bonus of 20 the count runs from 0 to 100. The clamp keeps
            // the easing from showing less than 0 or more than 100.
            pointsText.Text = $"{(int)((total - bonus) * Math.Clamp(MathUtil.EaseInOut(elapsed / CountSeconds), 0, 1))}";
            yield return null;
        }
        // The loop ends without a frame at the full second, so the exact number is written once
        // more.
        pointsText.Text = $"{total - bonus}";
        yield return delay;
        // Without an encounter the count rests at the points less the bonus.
        if (Race.TryGetMostRecentRaceActivityOfCurrentParticipant() is not { WithEncounter: true })
            yield break;
        encounterGrp.SetActive(true);
        encounterBonusText!.Text = BonusText();
        yield return BonusSeconds;
        // The points take on the colours of the bonus text as they jump to the total, in the
        // example from 100 to 120.
        pointsText.Gradient = encounterBonusText.Gradient;
        pointsText.Text = $"{total}";
    }

    /// <summary>
    /// The fraction is cut off: 0.125 gives "+12%". The reminder view uses this text too.
    /// </summary>
    internal static string BonusText() => $"+{(int)(Race.GetEncounterBonusFromPlayerChoice() * 100)}%";

    /// <summary>
    /// Each value is cut to a whole number before the sum, so 10.6 and 5.7 make 15, not 16. A
    /// missing participant counts as no points.
    /// </summary>
    private static (int Total, int Bonus) LastGame() => Race.GetParticipant() is not { } one ? (0, 0) : (
        (int)one.lastGameTravelPointsTotal + (int)one.lastGameDefensePointsTotal + (int)one.lastGameAttackPointsTotal + (int)one.lastGameRepairPointsTotal,
        (int)one.lastGameTravelPointsBonus + (int)one.lastGameDefensePointsBonus + (int)one.lastGameAttackPointsBonus + (int)one.lastGameRepairPointsBonus);
}

/// <summary>One of each kind is enough.</summary>
public abstract class ClubRaceInGameScoreView<T> : ClubRaceInGameScoreView where T : ClubRaceInGameScoreView<T>
{
    /// <summary>
    /// Sole is used per type, so a travel view and an attack view each have an instance of their
    /// own.
    /// </summary>
    public static T? Inst => Sole<T>.Inst;

    public static void LoadAndCall(PrefabInstance? slot, Action<T?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<T>.Bring(slot, action, callOnFailure, activityIndicator);

    /// <summary>
    /// The cast holds only while each subclass names itself as T. The constraint doesn't enforce
    /// that, and a subclass naming another would fail here when it is created.
    /// </summary>
    protected override void OnCreated() => Sole<T>.Claim((T)this);

    protected override void OnDestroyed() => Sole<T>.Leave((T)this);
}

public class ClubRaceInGameTravelScoreView : ClubRaceInGameScoreView<ClubRaceInGameTravelScoreView>
{
    protected override string NameKey => "cr_travel_points_text";
}

public class ClubRaceInGameDefenseScoreView : ClubRaceInGameScoreView<ClubRaceInGameDefenseScoreView>
{
    public Image? defenseImg;

    protected override string NameKey => "cr_defense_points_text";

    public void SetDefenseImage(Sprite? sprite) => defenseImg!.Sprite = sprite;
}

public class ClubRaceInGameAttackScoreView : ClubRaceInGameScoreView<ClubRaceInGameAttackScoreView>
{
    protected override string NameKey => "cr_attack_points_text";
}

public class ClubRaceInGameRepairScoreView : ClubRaceInGameScoreView<ClubRaceInGameRepairScoreView>
{
    protected override string NameKey => "cr_repair_points_text";
}
