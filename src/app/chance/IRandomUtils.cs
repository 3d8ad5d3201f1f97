/// <summary>
/// Draws a whole number with the caller's Random; bounds 0 and 3 allow 0, 1 and 2.
/// </summary>
[GameService]
public interface IRandomUtils
{
    int WithinRange(Random random, int minValueInclusive, int maxValueExclusive);
}
