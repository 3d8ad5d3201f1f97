/// <summary>Pop-ups that wait for their turn.</summary>
[GameService]
public interface IAnnouncementController
{
    bool IsAnnouncementQueued { get; }
}
