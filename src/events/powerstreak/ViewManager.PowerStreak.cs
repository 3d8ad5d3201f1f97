public sealed partial class ViewManager
{
    /// <summary>
    /// Gives the view its controller, bound through the IPowerStreakCardView interface.
    /// </summary>
    [ViewRow(28)]
    private void CreateAndRegisterPowerStreakCardView(PowerStreakCardView view) => Bind<PowerStreakCardController, IPowerStreakCardView>(view);
}
