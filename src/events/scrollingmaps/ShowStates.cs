/*
 * Tells how a map is opened and from where: the state drives the flags of MainViewShowConfig, and
 * the source decides whether the marker may begin on a won level.
 */
namespace GenericScrollableBackground;

public enum MainViewShowState
{
    Default_Idle = 0,
    Idle_No_Loading_Cloud = 1,
    StartTargetLevel = 2,
    GamePlayDeco = 3,
}

public enum ShowViewSource
{
    NotDefined = 0,
    Dips = 1,
    IslandSelector = 2,
    EventCenter = 3,
    ResultsScreen = 4,
    ClubScreen = 5,
    ZuvsTreasure = 6,
    FromStartup = 7,
    FromFlagSign = 8,
    PreGame = 9,
    Playfield = 10,
    FromEventIntro = 11,
}
