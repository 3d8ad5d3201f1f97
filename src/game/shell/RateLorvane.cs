/*
 * Decides whether a player may be asked for a rating and leads him through the questions. RateApp
 * checks the limits against RateLorvaneSavedData, records the prompt and starts Ask. Ask puts one
 * question, then a second that depends on the answer, each through Confirm, which also reports to
 * analytics. Agreeing to the second calls MarkAsRated, and from then on RateApp returns null.
 */
using System.Collections;

/// <summary>
/// Asks a player who has just won whether he enjoys the game, and then for a rating, if there is a page for it, or for advice. Its campaign takes its
/// place as long as <see cref="RateAppConfig"/> says so.
/// </summary>
public sealed class RateLorvane : Component
{
    private const string Event = "app_review";

    public string rateAppUrlAndroid = "";
    public int levelThreshold = 20;
    public int numPrompts = 3;
    public int numHoursBetweenPrompts = 72;
    public string havingFunConfirmTitle = "";
    public string havingFunConfirmMsg = "";
    public string rateAppConfirmTitle = "";
    public string rateAppConfirmMsg = "";
    public string feedbackConfirmTitle = "";
    public string feedbackConfirmMsg = "";

    private static int CurrentHour => (int)TimeSpan.FromTicks(CurrentTime.Now().Ticks).TotalHours;

    /// <summary>Null when he is not asked.</summary>
    public CoroutineHandle? RateApp(int level)
    {
        var saved = RateLorvaneSavedData.Load();
        // Exactly 72 hours is still too soon: after a prompt in hour 1000 the next can come in
        // hour 1073. The absolute difference means that a clock set back by more than that also
        // allows a prompt. A new record has hour 0 and passes.
        if (level < levelThreshold || saved.ratedApp || saved.numPrompts >= numPrompts
            || Math.Abs(CurrentHour - saved.lastPrompTime) <= numHoursBetweenPrompts)
            return null;
        // Saved before the question appears, so a prompt counts even if it is never answered.
        saved.lastPrompTime = CurrentHour;
        saved.numPrompts++;
        saved.Save();
        return UpdateMgr.Inst.StartSequence(Ask());
    }

    private static void MarkAsRated()
    {
        // Loaded afresh so that the count and hour saved by RateApp are kept.
        var saved = RateLorvaneSavedData.Load();
        saved.ratedApp = true;
        saved.Save();
    }

    private IEnumerator Ask()
    {
        var isHappy = false;
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        yield return Confirm("have_fun", havingFunConfirmTitle, havingFunConfirmMsg, false, yes => isHappy = yes);
        // A happy player without a page to open gets no second question.
        if (isHappy && rateAppUrlAndroid.Length > 0)
            yield return Confirm("rate_app", rateAppConfirmTitle, rateAppConfirmMsg, false, yes =>
            {
                if (!yes)
                    return;
                MarkAsRated();
                WebPages.Open(rateAppUrlAndroid);
            });
        else if (!isHappy)
            yield return Confirm("give_feedback", feedbackConfirmTitle, feedbackConfirmMsg, true, static yes =>
            {
                if (!yes)
                    return;
                // Agreeing to give advice counts as having rated, so he isn't asked again.
                MarkAsRated();
                Services.Of<IPlayerServices>().ShowFeedback("lorvane-user-rating");
            });
    }

    private static IEnumerator Confirm(string question, string title, string message, bool showExit, Action<bool> answer)
    {
        UIAnalyticHelper.SendLegacyUIEvent(Event, question, "ask");
        yield return Services.Of<IGenericDialogManager>().Confirm(title, message, "yes_up", "no_up", yes =>
        {
            UIAnalyticHelper.SendLegacyUIEvent(Event, question, yes ? "yes" : "no");
            answer(yes);
        }, showExit);
    }
}
