/// <summary>How <see cref="IUpdateMgrService.StartCoroutine"/> runs a routine.</summary>
[Flags]
public enum CoroutineOptions
{
    Default = 0,

    /// <summary>Without effect: such a sequence is bound to no object. Whoever starts it stops it.</summary>
    RunEvenIfInactive = 1,

    /// <summary>Without effect, as <see cref="RunEvenIfInactive"/>.</summary>
    RunEvenIfInactiveOrDestroyed = 2,

    UseRealTimeForYieldSeconds = 4,

    WaitOneFrameBeforeStarting = 8,
}
