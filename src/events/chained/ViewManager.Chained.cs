public sealed partial class ViewManager
{
    [ViewRow(28)]
    private void CreateAndRegisterChainedEventsCardView(ChainedEventsCardView view) => Bind<ChainedEventsCardController, IChainedEventsCardView>(view);
}
