public interface IFriendChallengeHUDScoreController
{
    void RegisterView(IFriendChallengeHUDScoreView view);

    void HandleViewDestroyed();

    void Hide();

    void Show(string scoreTitle, int score, int goal);

    void UpdateScoreTo(int score);
}

/// <summary>The counter beside the table. It never runs back, and never past the goal.</summary>
public sealed class FriendChallengeHUDScoreController : IFriendChallengeHUDScoreController
{
    private IFriendChallengeHUDScoreView? view;
    private int goal;
    private int priorScore;

    private static HudBottomController? Hud => HudBottomController.Inst.OrNull();

    public void RegisterView(IFriendChallengeHUDScoreView view)
    {
        this.view = view;
        view.ViewDestroyed += HandleViewDestroyed;
    }

    public void HandleViewDestroyed()
    {
        if (view != null)
            view.ViewDestroyed -= HandleViewDestroyed;
        view = null;
    }

    public void Show(string scoreTitle, int score, int goal)
    {
        (priorScore, this.goal) = (score, goal);
        Hud?.ShowFriendChallengeCounter();
        view?.Show(scoreTitle, score, goal);
    }

    public void Hide()
    {
        view?.Hide();
        Hud?.HideFriendChallengeCounter();
    }

    public void UpdateScoreTo(int score)
    {
        if (score <= priorScore)
            return;
        priorScore = Math.Min(score, goal);
        view?.UpdateScore(priorScore);
    }
}

public interface IFriendChallengeHUDScoreView
{
    event Action? ViewDestroyed;

    void Show(string scoreTitle, int score, int goal);

    void Hide();

    void UpdateScore(int score);
}

public class FriendChallengeHUDScoreView : Component, IFriendChallengeHUDScoreView
{
    public Label? scoreLabel;
    public Label? titleLabel;
    public Animator? animator;
    public GenericProgressMeterUIController? progressMeter;

    private int goal;

    public event Action? ViewDestroyed;

    public void Show(string scoreTitle, int score, int goal)
    {
        this.goal = goal;
        titleLabel!.Text = scoreTitle;
        progressMeter!.Reset();
        UpdateScore(score);
        animator!.Play("Show");
    }

    public void Hide() => animator!.Play("Hide");

    public void UpdateScore(int score)
    {
        progressMeter!.SetProgressDirect(goal < 1 ? -1 : (float)score / goal);
        scoreLabel!.Text = goal < 1 ? $"{score}" : $"{score} / {goal}";
    }

    protected override void OnCreated() => Locator.Inst.GetRequiredService<IFriendChallengeHUDScoreController>().RegisterView(this);

    protected override void OnDestroyed() => ViewDestroyed?.Invoke();
}
