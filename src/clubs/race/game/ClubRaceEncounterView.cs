/*
 * Shows the encounter dialog: two choices first, then the outcome of the one taken.
 * ShowWithCallback keeps the caller's callback and starts the show, which resets the dialog and
 * lets the controller fill it through the interface. A click goes through Choose to the
 * controller, which answers by calling one of the outcome setters. When hiding starts, the
 * callback runs and a copy of the encounter's picture is left at the table, where DoFly waits for
 * the reminder view and sends the picture to it.
 */
using System.Collections;

public interface IClubRaceEncounterView
{
    void SetStatement(string text);

    void SetChoice1(string text);

    void SetChoice1BonusAmount(float lowest, float highest);

    void SetChoice2(string text);

    void SetChoice2BonusAmount(float bonus);

    void SetOutcomeStatement(string text);

    void SetOutcomeEffect(string text);

    void HideByCode();

    void SetWorstOutcome();

    void SetBestOutcome();

    void SetRegularOutcome();
}

/// <inheritdoc cref="ClubRaceEncounterController"/>
[CanUnloadPrefabInstance]
public class ClubRaceEncounterView : UIBaseController, IClubRaceEncounterView
{
    private const float SecondsBetweenChoices = 1, Patience = 30;

    public GameObject? choices;
    public GameObject? worstOutcomeGrp;
    public GameObject? bestOutcomeGrp;
    public GameObject? regularOutcomeGrp;
    public Label? statement;
    public Label? choice1;
    public Label? choice1BonusText;
    public Label? choice2;
    public Label? choice2BonusText;
    public Label? outcomeDesc;
    public Label? outcomeEffect;
    public Transform? encounterIcon;

    /// <summary>Flies from the encounter to the table.</summary>
    public HideNSeekResultsUIAnim? iconFXPrefab;

    /// <summary>
    /// Runs for a second after a choice; while it is not done, further clicks are dropped.
    /// </summary>
    private CoroutineHandle? choosing;
    private IClubRaceEncounterController controller = null!;
    private Action? onHide;

    protected override string BackButtonContext => nameof(ClubRaceEncounterView);

    public static void LoadAndCall(Action<ClubRaceEncounterView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceEncounterView>.Use(action, callOnFailure, activityIndicator);

    /// <param name="onHide">Runs when the player goes on.</param>
    public void ShowWithCallback(Action? onHide)
    {
        this.onHide = onHide;
        Show();
    }

    public void HideByCode() => Hide();

    public void SetStatement(string text) => statement!.Text = text;

    public void SetChoice1(string text) => choice1!.Text = text;

    public void SetChoice1BonusAmount(float lowest, float highest) =>
        choice1BonusText!.Text = $"{BonusAsText(lowest)} {Text.Inst.TranslateIfContains("or")} {BonusAsText(highest)}";

    public void SetChoice2(string text) => choice2!.Text = text;

    public void SetChoice2BonusAmount(float bonus) => choice2BonusText!.Text = BonusAsText(bonus);

    public void SetOutcomeStatement(string text) => outcomeDesc!.Text = text;

    public void SetOutcomeEffect(string text) => outcomeEffect!.Text = text;

    public void SetWorstOutcome() => ShowOutcome(worstOutcomeGrp);

    public void SetBestOutcome() => ShowOutcome(bestOutcomeGrp);

    public void SetRegularOutcome() => ShowOutcome(regularOutcomeGrp);

    /// <summary>Wired to the first choice.</summary>
    public void OnClickChoice1() => Choose(controller.OnClickChoice1);

    /// <summary>Wired to the second choice.</summary>
    public void OnClickChoice2() => Choose(controller.OnClickChoice2);

    /// <summary>First the player has to choose.</summary>
    protected override void LeaveWithoutButton()
    {
        // The choices are switched off as soon as one is taken, so their being inactive means that
        // the player has chosen.
        if (!choices!.ActiveSelf)
            Hide();
    }

    protected override void OnCreated()
    {
        // When the claim is refused, this instance stays without a controller and sets nothing up.
        if (!Sole<ClubRaceEncounterView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        // The controller gets this view as its own, and must exist before the first show, because
        // OnDidStartShow calls Setup on it.
        controller = Services.Make<ClubRaceEncounterController>(this);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubRaceEncounterView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        choices!.SetActive(true);
        // The dialog can be shown again, so the last outcome is cleared before Setup. Setup comes
        // last because it may hide the dialog at once.
        ShowOutcome(null);
        controller.Setup();
    }

    /// <summary>The game goes on at once, and the picture follows it to the table.</summary>
    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        (var callback, onHide) = (onHide, null);
        // The field was emptied before this call, so the callback runs once per show, and a new
        // one set during the call is not lost.
        callback?.Invoke();
        // Without a table only the flight is left out; the callback has already run.
        if (HudBottomController.Inst is not { } table || !table.Exists())
            return;
        var picture = Instantiate(iconFXPrefab!, table.Transform);
        picture.Transform.Position = encounterIcon!.Position;
        // The flight is a static sequence that touches only the picture and the reminder, so it
        // doesn't depend on this dialog, which is on its way out.
        UpdateMgr.Inst.StartSequence(DoFly(picture));
    }

    /// <summary>
    /// Up to two decimals are kept: 0.125 becomes "+12.5%".
    /// </summary>
    private static string BonusAsText(float bonus) => $"+{Math.Round(bonus * 100, 2)}%";

    private static IEnumerator DoFly(HideNSeekResultsUIAnim picture)
    {
        // The reminder may not be there yet, so its instance is looked up anew each frame until it
        // is active or 30 seconds have passed.
        for (var waited = 0f; waited < Patience && !(ClubRaceInGameReminderView.Inst is { } one && one.GameObject.ActiveInHierarchy); waited += Clock.Delta)
            yield return null;
        // The picture is a child of the table and may have been destroyed with it during the wait.
        if (!picture.Exists())
            yield break;
        // With no reminder there is no target, so the picture is removed instead of being left on
        // the table. A reminder that exists but is still inactive after the wait is used all the
        // same.
        if (ClubRaceInGameReminderView.Inst is not { } reminder)
        {
            Destroy(picture.GameObject);
            yield break;
        }
        picture.SetTarget(reminder.EncounterIcon);
        AnimatorHelper.PlayAnimation(picture.GetComponent<Animator>(), "ingame_clubrace_icon_fly_end");
        picture.AnimateToHUD(0, () => Destroy(picture.GameObject), static () => { });
    }

    private void Choose(Action choose)
    {
        if (choosing is { IsDone: false })
            return;
        choosing = UpdateMgr.Inst.StartSequence(DoChoose());

        IEnumerator DoChoose()
        {
            // The choices go before the controller is called, so LeaveWithoutButton lets the
            // player out from here on.
            choices!.SetActive(false);
            choose();
            yield return SecondsBetweenChoices;
        }
    }

    private void ShowOutcome(GameObject? outcome)
    {
        // Exactly the given group is switched on and the others off; null matches none, which
        // clears all three and hides both texts.
        foreach (var one in new[] { worstOutcomeGrp, bestOutcomeGrp, regularOutcomeGrp })
            one!.SetActive(one == outcome);
        outcomeDesc!.GameObject.SetActive(outcome != null);
        outcomeEffect!.GameObject.SetActive(outcome != null);
    }
}
