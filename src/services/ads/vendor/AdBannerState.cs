/// <summary>
/// Names the stages by which AdsBrontalBannerService decides to load or hide.
/// </summary>
public enum AdBannerState
{
    init = 0,
    requested = 1,
    loaded = 2,
    failed = 3,
    shown = 4,
    hidden = 5,
    clicked = 6,
    destroyed = 7,
}
