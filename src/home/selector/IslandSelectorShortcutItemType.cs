/// <summary>
/// Tells a track's shortcut from the end of the world's, which is made, found and unlocked
/// differently.
/// </summary>
public enum IslandSelectorShortcutItemType
{
    WORLD_TRACK,
    END_OF_WORLD,
}

public enum IslandSelectorEventPanelType
{
    END_OF_WORLD,
}
