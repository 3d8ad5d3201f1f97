using Vexo.Games;

/// <summary>One game of the catalogue that the program could start.</summary>
public interface IGameDescriptor
{
    event EventHandler<EventArgs> StateChanged;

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
    public GameMaintenanceException() : this("The game is under maintenance. Please try again later.")
    {
    }

    public GameMaintenanceException(string message) : base(message)
    {
    }
}
