public static class BarrierExtensions
{
    /// <summary>Runs it as soon as configuration and player have arrived, unless the component has gone by then.</summary>
    public static void RunAfterBarrier(this Component component, Action action) => Lorvane.RunAfterBarrier(() =>
    {
        if (component.Exists())
            action();
    });
}
