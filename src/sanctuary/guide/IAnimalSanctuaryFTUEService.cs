/// <summary>The guide's lessons about the sanctuary, by the names of their categories.</summary>
public interface IAnimalSanctuaryFTUEService
{
    /// <summary>False where nothing is left to show; <paramref name="done"/> is called at once then.</summary>
    /// <param name="cutShort">Is called in its place if the guide is sent away before he has finished.</param>
    bool TryShow(string name, float delay, Action? done, Action? cutShort = null);

    bool ShouldShow(string name);

    void FinishFTUE(string name);

    bool IsFtueCategoryFinished(string name);

    bool IsFtueCategoryStarted(string name);

    void HideView();

    bool IsAllFtueComplete();

    bool IsAllDecoFtueComplete();

    bool IsShowing();

    List<string> FtueCategories { get; }
}
