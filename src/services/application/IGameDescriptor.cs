using Vexo.Utils.Events;

/// <summary>One game of the catalogue that the program could start.</summary>
public interface IGameDescriptor
{
    event EventHandler<ValueChangedEventArgs<Vexo.Games.GameState>> StateChanged;

    string GameId { get; }

    string GameMetricPath { get; }

    string VersionId { get; }

    string Title { get; }

    string PrimaryScene { get; }

    bool VexoEnabled { get; }

    bool IsVexoEnabled { get; }

    string VexoDisabledMessage { get; }

    bool VexoBoostsEnabled { get; }

    Vexo.Games.GameState State { get; }
}

/// <summary>A game that may not be started for now; the message is for the player.</summary>
public partial class GameMaintenanceException : Exception
{
    public GameMaintenanceException() : this("This game is currently undergoing system maintenance and should be available shortly")
    {
    }

    public GameMaintenanceException(string message) : base(message)
    {
    }
}
