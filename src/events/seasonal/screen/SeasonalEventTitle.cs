public interface ISeasonalEventTitleView : IMonobehaviorView
{
    void SetTitle(string text);
}

/// <summary>Bears the event's name, wherever it stands.</summary>
public class SeasonalEventTitleView : MonobehaviorView, ISeasonalEventTitleView
{
    public Label? Title;

    public void SetTitle(string text) => Title.OrNull()?.Text = text;

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);
}

public sealed class SeasonalEventTitleController(ISeasonalEventConfig _config) : MonobehaviorViewController<ISeasonalEventTitleView>
{
    protected override void ViewRegistered() => _view!.ViewEnabled += ShowTitle;

    protected override void ViewDestroyed() => _view!.ViewEnabled -= ShowTitle;

    private void ShowTitle() => _view!.SetTitle(_config.GetTitleForCurrentEvent());
}
