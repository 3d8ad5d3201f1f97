/// <summary>Where red stars show.</summary>
public interface IRedStarAvailability
{
    bool AvailableOnLevelNodes();

    bool AvailableForGamePlay();
}
