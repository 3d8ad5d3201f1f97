[GameService]
public interface IScrollableBackgroundManager
{
    bool IsBackgroundDataInit { get; }

    LorvaneActiveGameInfo.LorvaneGameType GameType { get; }
}
