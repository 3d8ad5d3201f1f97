public enum VidoruvurevCharacter
{
    Unknown = 0,
    Ziv = 1,
    Zuv = 2,
    RuzodivUrivi = 3,
    FlyingPigs = 4,
}

public enum VidoruvurevLevelType
{
    Normal = 0,
    MiniBoss = 1,
    Boss = 2,
}

public enum VidoruvurevHazardTheme
{
    Unknown = 0,
    Ice = 1,
    Butterfly = 2,
}

public enum VidoruvurevLivesRefillItem
{
    Unknown = 0,
    Coins = 1,
    Gems = 2,
}
