/// <summary>
/// Says whether a marker view is set to portrait or character.
/// </summary>
public enum PlayerMarkerType
{
    Portrait,
    Character,
}
