/// <summary>
/// Hands the animation events OnPunchHit and OnPunchAnimationFinished to the view given to SetView.
/// Events that come before a view is set are dropped, and a later SetView replaces the view.
/// </summary>
public interface IKangarooCardAnimCallbackHandler
{
    void SetView(IKangarooCardView_ForAnimCallbackHandler view);
}

/// <summary>Stands beside the kangaroo's animator, whose events it passes on.</summary>
public class KangarooCardAnimCallbackHandler : Component, IKangarooCardAnimCallbackHandler
{
    private IKangarooCardView_ForAnimCallbackHandler? view;

    public void SetView(IKangarooCardView_ForAnimCallbackHandler view) => this.view = view;

    public void OnPunchHit() => view?.OnPunchHit();

    public void OnPunchAnimationFinished() => view?.OnPunchAnimationFinished();
}
