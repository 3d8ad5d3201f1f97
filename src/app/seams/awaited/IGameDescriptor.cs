/// <summary>
/// Identifies a game by id and title; it isn't marked as a service.
/// </summary>
public interface IGameDescriptor
{
    string GameId { get; }

    string Title { get; }
}
