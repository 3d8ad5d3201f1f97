/*
 * Draws one task of a round and counts its progress upward. CoOpChallenge_Streak_View calls Init
 * at each refresh, which chooses between cover, meter and done mark. While the meter is shown,
 * OnStep moves shownProgress toward the progress of the stored task. Cover, PlayComplete and
 * PlayReveal change the look between two calls of Init.
 */
using System.Globalization;

/// <summary>A task on the rope: grey until its turn, bright while somebody plays it, green when it is done.</summary>
public class CoOpChallenge_Task_View : Component
{
    public Animator? animator;

    /// <summary>One for each look.</summary>
    public GameObject? coverGrp;
    public GameObject? meterGrp;
    public GameObject? doneGrp;
    public Image? picture;
    public Sprite[] pictures = [];
    public Label? msgTxt;
    public Label? progressTxt;
    public Slider? progressMeter;
    public Label? winsTxt;

    /// <summary>Whose task it is; the player stands here while he is at it.</summary>
    public GameObject? portraitGrp;
    public UserPortraitUIController? portrait;
    public Image? playerColorImg;
    public Sprite? limeSprite;
    public Sprite? redSprite;

    private IFriendChallengeTaskModel? _task;
    /// <summary>
    /// The count on the meter, with fractions; it may lag behind the task's real progress.
    /// </summary>
    private float shownProgress;

    /// <summary>
    /// Empty until the first Init.
    /// </summary>
    public string TaskInstanceId => _task?.GetTaskInstanceId() ?? "";

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    public void Init(IFriendChallengeTaskModel task, IFriendCenterProfileModel owner, bool isCurrentTask)
    {
        // Compared before _task is replaced. The same task keeps its count, so one that shows 10
        // and is refreshed to 25 counts on from 10; another task starts at its own progress.
        var isSame = TaskInstanceId == task.GetTaskInstanceId();
        _task = task;
        FriendPortrait.Show(portrait, owner);
        playerColorImg!.Sprite = task.GetPlayerId() == Manager.MyTuid() ? limeSprite : redSprite;
        msgTxt!.Text = task.IsComplete() ? Text.Inst.TranslateIfContains("fc_completed_msg") : task.GetTitleText();
        // Type 0 takes its subtype as the index, and the others take 5 plus their type, so type 1
        // shows picture 6. The order of the sprites must follow the numbers of both enums.
        picture!.Sprite = pictures[(int)task.GetTaskType() == 0 ? (int)task.GetTaskSubtype() : 5 + (int)task.GetTaskType()];
        coverGrp!.SetActive(!isCurrentTask && !task.IsComplete());
        meterGrp!.SetActive(isCurrentTask);
        doneGrp!.SetActive(task.IsComplete());
        ShowWins(Manager.GetWinCountForUI(task));
        if (!isSame)
            shownProgress = task.GetProgress();
        // A completed task rests as complete even if it is passed as the current one.
        if (task.IsComplete() || isCurrentTask)
            animator!.Play(task.IsComplete() ? "complete_idle" : "reveal_idle");
        else
            Sway();
    }

    /// <summary>
    /// Hiding the meter also halts the counting in OnStep.
    /// </summary>
    public void Cover()
    {
        coverGrp!.SetActive(true);
        meterGrp!.SetActive(false);
        Sway();
    }

    public void PlayComplete()
    {
        animator!.Play("complete");
        Jukebox.InstNoCreate?.PlaySFX("SFX_star1");
    }

    public void PlayReveal() => animator!.Play("reveal");

    /// <summary>What the friend has cleared is counted up card by card.</summary>
    protected override void OnStep()
    {
        if (_task == null || !meterGrp!.ActiveSelf)
            return;
        // At least 1, so a goal of zero doesn't divide by zero below; the text still shows the
        // real goal.
        var (progress, goal) = (_task.GetProgress(), Math.Max(1, _task.GetGoal()));
        // A whole goal takes three seconds: with a goal of 30 the count rises by 10 a second and
        // stops at the progress. If the progress is lower than what is shown, the count drops to
        // it at once.
        shownProgress = shownProgress < progress ? Math.Min(progress, shownProgress + Clock.Delta * goal / 3) : progress;
        progressMeter!.Value = shownProgress / goal;
        // The cast cuts off the fraction, so 9.7 of 30 reads "9 / 30".
        var text = string.Create(CultureInfo.InvariantCulture, $"{(int)shownProgress} / {_task.GetGoal()}");
        if (progressTxt!.Text != text)
            progressTxt.Text = text;
    }

    /// <summary>Each in its own time.</summary>
    private void Sway()
    {
        // Init runs at each refresh, so a task that already sways is left alone and doesn't jump.
        // The start is shifted by place: sibling 3 begins at 0.3.
        if (!AnimatorHelper.IsAnimationStatePlaying(animator, "covered_idle"))
            animator!.Play("covered_idle", -1, Transform.SiblingIndex * 0.1f);
    }

    private void ShowWins(int wins)
    {
        winsTxt!.GameObject.SetActive(wins > 0);
        winsTxt.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(wins == 1 ? "fc_win_count_single" : "fc_win_count_plural"), wins);
    }
}
