/// <summary>The running seasonal event.</summary>
[GameService(Optional = true)]
public interface ISeasonalEventConfig
{
    bool IsEventActive();

    IReadOnlyList<string> GetCurrentThemeIDs();
}
