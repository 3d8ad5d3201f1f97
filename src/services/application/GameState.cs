namespace Vexo.Games;

/// <summary>Whether a game of the catalogue can be started.</summary>
public enum GameState
{
    Disabled = 0,
    Downloading = 1,
    DownloadFailed = 2,
    Enabled = 3,
}
