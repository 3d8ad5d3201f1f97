/// <summary>Where a story is told.</summary>
public enum MokuStoryType
{
    InGame,
    Results,
}
