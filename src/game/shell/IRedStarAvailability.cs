/// <summary>Where red stars show.</summary>
[GameService]
public interface IRedStarAvailability
{
    bool AvailableOnLevelNodes();

    bool AvailableForGamePlay();
}
