/*
 * Holds two small relay views, a dialog with the rules and a sequence for a finished round, each
 * reached through Sole. LoadAndCall hands the instance to the caller, who then fills it with Init
 * or Show. OnCreated claims the place and OnDestroyed gives it up, so the two must stay paired.
 */
using System.Globalization;

/// <summary>The rules of a relay.</summary>
[CanUnloadPrefabInstance]
public class CoOpChallenge_Streak_Info_View : UIBaseModalDialogController
{
    private const int MinutesInAnHour = 60;

    public Label? infoText;

    public static void LoadAndCall(Action<CoOpChallenge_Streak_Info_View?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<CoOpChallenge_Streak_Info_View>.Use(action, callOnFailure, activityIndicator);

    public void Init(IFriendChallengeModel challenge)
    {
        var manager = Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();
        // A relay without a streak model asks for the duration with an empty id.
        var minutes = manager.MaxDurationInMins(manager.GetStreakModelForView(challenge)?.GetStreakId() ?? "");
        // The text speaks of hours: 2880 minutes are given as 48.
        infoText!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_relay_rules_text"), minutes / MinutesInAnHour);
    }

    protected override void OnCreated()
    {
        // An instance that doesn't get the place skips the dialog's own setup.
        if (Sole<CoOpChallenge_Streak_Info_View>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<CoOpChallenge_Streak_Info_View>.Leave(this);
    }
}

/// <summary>Celebrates a finished round, and goes by itself.</summary>
public class CoOpChallenge_Bonus_Streak_Sequence_View : Component
{
    public GameObject? panel;
    public Animator? animator;
    public Label? round;

    /// <summary>
    /// Keeps OnStep from asking the animator before Show and after the end.
    /// </summary>
    private bool isShown;

    public static void LoadAndCall(Action<CoOpChallenge_Bonus_Streak_Sequence_View?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<CoOpChallenge_Bonus_Streak_Sequence_View>.Use(action, callOnFailure, activityIndicator);

    public void Show(int streak)
    {
        round!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_streak_counter_on_slot"), streak);
        panel!.SetActive(isShown = true);
        animator!.Play("Show");
    }

    protected override void OnCreated()
    {
        // Without a Canvas on this object the assignment is skipped.
        if (Sole<CoOpChallenge_Bonus_Streak_Sequence_View>.Claim(this))
            GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<CoOpChallenge_Bonus_Streak_Sequence_View>.Leave(this);

    protected override void OnStep()
    {
        // The animator's state named "Exit" is the only sign that the show is over. If that state
        // is renamed, the panel stays open.
        if (isShown && AnimatorHelper.IsAnimationStatePlaying(animator, "Exit"))
            panel!.SetActive(isShown = false);
    }
}
