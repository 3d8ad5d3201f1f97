/// <summary>A game of the list, and what of it is under way.</summary>
public sealed record LorvaneGameInfo(VexoGame VexoGame, LorvaneDownloadSet? DownloadSet)
{
    public float PercentComplete => DownloadSet?.PercentComplete ?? 1;
}
