/// <summary>To which groups the player belongs.</summary>
[GameService]
public interface ISegmentDB
{
    string? GetSegmentValueByType(string? segmentType);
}
