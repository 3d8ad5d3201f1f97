using System.Collections;

/// <summary>The tasks of a round on their rope, and the two friends who stand where each of them is.</summary>
public class CoOpChallenge_Streak_View : Component
{
    private const float Room = 880, MostApart = 230;
    private const float Sag = 34;
    private const float HalfRope = 470;
    private const float FlightTime = 0.9f;
    private const float FlyingSize = 0.6f;

    public CoOpChallenge_Task_View[] taskViews = [];

    /// <summary>Where the two begin.</summary>
    public GameObject? myPortraitGrp;
    public GameObject? friendPortraitGrp;

    /// <summary>There while it is the player's turn, and all that is new has been told.</summary>
    public BetterButton? confirmButton;

    private CoOpChallengeScreen? screen;
    private IFriendCenterProfileModel? _otherPlayer;

    private static IFriendCenterProfileModel Me => (IFriendCenterProfileModel)Locator.Inst.GetRequiredService<IPlayerDataService>();

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    public void SetStreak(CoOpChallengeScreen screen, IFriendChallengeStreakModel streak, IFriendCenterProfileModel otherPlayer)
    {
        (this.screen, _otherPlayer) = (screen, otherPlayer);
        var tasks = streak.GetTasks()?.Count ?? 0;
        for (var i = 0; i < taskViews.Length; i++)
        {
            taskViews[i].GameObject.SetActive(i < tasks);
            var x = (i - (tasks - 1) / 2f) * Math.Min(MostApart, Room / tasks);
            taskViews[i].GameObject.RectTransform.AnchoredPosition = new Vector2(x, -Sag * (1 - x / HalfRope * (x / HalfRope)));
        }
        RefreshTasks();
        confirmButton!.GameObject.SetActive(false);
    }

    /// <summary>Wired to the big button.</summary>
    public void OnClickConfirmButton()
    {
        if (Manager.GetStreakModelForView(screen!.Challenge!)?.GetOngoingTask() is { } task)
            screen.Play(task);
    }

    /// <summary>From the screen's relay, which each answer of the server brings up to date.</summary>
    public void RefreshTasks()
    {
        var streak = Manager.GetStreakModelForView(screen!.Challenge!);
        var ongoing = streak?.GetOngoingTask();
        foreach (var (view, task) in taskViews.Zip(streak?.GetTasks() ?? []))
            view.Init(task, OwnerOf(task), task == ongoing);
        confirmButton!.GameObject.SetActive(ongoing?.GetPlayerId() == Manager.MyTuid());
    }

    public CoOpChallenge_Task_View? Find(string taskInstanceId) => Array.Find(taskViews, view => view.GameObject.ActiveSelf && view.TaskInstanceId == taskInstanceId);

    /// <summary>A new round comes in from the side.</summary>
    public IEnumerator DoArrive()
    {
        var place = GameObject.RectTransform;
        var home = place.AnchoredPosition;
        yield return new RunAfterCurrentCoroutine(_ => place.OrNull()?.AnchoredPosition = home);
        place.AnchoredPosition = home + new Vector2(1500, 0);
        yield return 0.3f;
        Jukebox.InstNoCreate?.PlaySFX("SFX_jump_up");
        yield return Tween.Anchor(place, home, 0.9f).With("backOut");
    }

    /// <summary>Whose turn it is leaps to his task.</summary>
    public IEnumerator DoPassOn(string from, string to)
    {
        if (Find(to) is not { } next || Manager.GetStreakModelForView(screen!.Challenge!)?.GetOngoingTask() is not { } task)
            yield break;
        var isMine = task.GetPlayerId() == Manager.MyTuid();
        var start = Find(from) is { } last && from != "" ? last.portraitGrp! : isMine ? myPortraitGrp! : friendPortraitGrp!;
        yield return DoFly(OwnerOf(task), next, start);
        next.PlayReveal();
        yield return 0.4f;
    }

    private IFriendCenterProfileModel OwnerOf(IFriendChallengeTaskModel task) => task.GetPlayerId() == Manager.MyTuid() ? Me : _otherPlayer!;

    private IEnumerator DoFly(IFriendCenterProfileModel who, CoOpChallenge_Task_View goal, GameObject start)
    {
        var flying = Instantiate(goal.portrait!.GameObject, Transform);
        goal.portraitGrp!.SetActive(false);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            goal.OrNull()?.portraitGrp!.SetActive(true);
            Destroy(flying);
        });
        FriendPortrait.Show(flying.GetComponent<UserPortraitUIController>(), who);
        flying.Transform.LocalScale = new Vector3(FlyingSize, FlyingSize, 1);
        var (a, b) = (start.Transform.Position, goal.portraitGrp.Transform.Position);
        flying.Transform.Position = a;
        var above = new Vector3((a.x + b.x) / 2, Math.Max(a.y, b.y) + 0.8f, a.z);
        Jukebox.InstNoCreate?.PlaySFX("SFX_jump_up");
        yield return Tween.Along(flying.Transform, new BezierPath(a, above, above, b), FlightTime);
        Jukebox.InstNoCreate?.PlaySFX("SFX_jump_land");
    }
}
