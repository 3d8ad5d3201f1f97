/// <summary>Hands a story to the panel that shows it.</summary>
public class LorvaneStoryFtueController
{
    public LorvaneStoryFtueView? view;

    public void RegisterView(LorvaneStoryFtueView view) => this.view = view;

    /// <summary>Without a panel the game goes on at once.</summary>
    public void TriggerStoryFtue(string text, Action? callback, bool showZuv)
    {
        if (view.Exists())
            view.SetStoryTextAndShowUI(text, callback, showZuv);
        else
            callback?.Invoke();
    }

    public bool IsFtueUIShowing() => view.Exists() && view.panel is { ActiveInHierarchy: true };
}
