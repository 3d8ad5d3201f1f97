/// <summary>Shows on the track what happens in the race.</summary>
public interface IClubRaceTrackController
{
    /// <summary>The player is being shown what has happened since his last visit.</summary>
    bool InPlayBack();

    void RegisterView(IClubRaceTrackView view, IClubRaceIslandView islandView);

    /// <summary>Prepares the track as soon as the race is known.</summary>
    void Init(Action? uponFinish);

    /// <param name="playBackWasInterruptedFn">Tells whether the player wants to see the end at once.</param>
    void ShowPlayBack(Action? uponFinish, Func<bool>? playBackWasInterruptedFn);

    /// <summary>In degrees, counter-clockwise from the right.</summary>
    double AngleOfTrackDirection(float startingDistance);

    /// <summary>A step aside for a boat that would cover another one; z brings it nearer.</summary>
    Vector3 CalculateOffSet(double angle, bool rightSideOfPlayersBoat);

    void UpdateHazards();
}
