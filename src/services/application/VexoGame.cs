using Vexo.Utils.Events;

/// <summary>A game of the catalogue as it is made in code.</summary>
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

    public Vexo.Games.GameState State => VexoEnabled ? Vexo.Games.GameState.Enabled : Vexo.Games.GameState.Disabled;
}
