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

    private static IFriendCenterProfileModel Me => (IFriendCenterProfileModel)Locator.Inst.GetRequiredService<IPlayerDataService>();

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    private IFriendChallengeStreakModel? Round => Manager.GetStreakModelForView(screen!.Challenge!);

    public void SetStreak(CoOpChallengeScreen screen, IFriendChallengeStreakModel streak)
    {
        this.screen = screen;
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
        if (Round?.GetOngoingTask() is { } task)
            screen!.Play(task);
    }

    /// <summary>From the screen's relay, which each answer of the server brings up to date.</summary>
    public void RefreshTasks()
    {
        var streak = Round;
        var ongoing = streak?.GetOngoingTask();
        foreach (var (view, task) in taskViews.Zip(streak?.GetTasks() ?? []))
            view.Init(task, ProfileOf(task.GetPlayerId()), task == ongoing);
        confirmButton!.GameObject.SetActive(screen!.CanPlay);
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
    public IEnumerator DoPassOn(string to)
    {
        if (Find(to) is not { } next || Round?.GetOngoingTask() is not { } task)
            yield break;
        yield return DoFly(task.GetPlayerId(), next.portraitGrp!);
        next.PlayReveal();
        yield return 0.4f;
    }

    /// <summary>The round is done: both leap to the chest.</summary>
    public IEnumerator DoMeet(CoOpChallenge_Reward_View chest)
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoFly(screen!.Challenge!.GetOtherPlayerTuid(Manager.MyTuid()), chest.friendPortrait!.GameObject));
        yield return DoFly(Manager.MyTuid(), chest.myPortrait!.GameObject);
    }

    private IFriendCenterProfileModel ProfileOf(string player) => player == Manager.MyTuid() ? Me : screen!.Friend;

    /// <summary>At the last task that a player has done, or where he began.</summary>
    private GameObject PlaceOf(string player) =>
        Round?.GetTasks()?.TakeWhile(static task => task.IsComplete()).LastOrDefault(task => task.GetPlayerId() == player) is { } last
            && Find(last.GetTaskInstanceId()) is { } view ? view.portraitGrp! : player == Manager.MyTuid() ? myPortraitGrp! : friendPortraitGrp!;

    private IEnumerator DoFly(string player, GameObject goal)
    {
        var (flying, start) = (Instantiate(taskViews[0].portrait!.GameObject, Transform), PlaceOf(player));
        goal.SetActive(false);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            goal.OrNull()?.SetActive(true);
            Destroy(flying);
        });
        FriendPortrait.Show(flying.GetComponent<UserPortraitUIController>(), ProfileOf(player));
        flying.Transform.LocalScale = new Vector3(FlyingSize, FlyingSize, 1);
        var (a, b) = (start.Transform.Position, goal.Transform.Position);
        flying.Transform.Position = a;
        var above = new Vector3((a.x + b.x) / 2, Math.Max(a.y, b.y) + 0.8f, a.z);
        Jukebox.InstNoCreate?.PlaySFX("SFX_jump_up");
        yield return Tween.Along(flying.Transform, new BezierPath(a, above, above, b), FlightTime);
        Jukebox.InstNoCreate?.PlaySFX("SFX_jump_land");
    }
}
