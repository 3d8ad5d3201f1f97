using Halcyra.Utils.Events;
using Vexo.Utils.Events;

/// <summary>A game of the catalogue: made in code, or read from the list of what can be fetched.</summary>
public partial class VexoGame(string gameId, string gameMetricPath, bool enabled, bool boostsEnabled, string title, string primaryScene,
    string gameVariantId) : IGameDescriptor
{
    public event EventHandler<ValueChangedEventArgs<Vexo.Games.GameState>>? StateChanged;

    public string GameId { get; } = gameId;

    public string GameMetricPath { get; } = gameMetricPath;

    public string VersionId { get; } = gameVariantId;

    public string Title { get; } = title;

    public string PrimaryScene { get; } = primaryScene;

    public bool VexoEnabled { get; } = enabled;

    public bool IsVexoEnabled => VexoEnabled;

    public string VexoDisabledMessage => "";

    public bool VexoBoostsEnabled { get; } = boostsEnabled;

    public Vexo.Games.GameState State
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            EventHelpers.FireEvent(StateChanged, this, new ValueChangedEventArgs<Vexo.Games.GameState>(value));
        }
    } = enabled ? Vexo.Games.GameState.Enabled : Vexo.Games.GameState.Disabled;
}
