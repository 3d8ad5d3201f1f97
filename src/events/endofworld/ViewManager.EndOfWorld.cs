public sealed partial class ViewManager
{
    [ViewRow(26)]
    private void CreateAndRegisterEndOfWorldScoreboardView(EndOfWorldScoreboardView view) =>
        Bind<EndOfWorldScoreboardController, IEndOfWorldScoreboardView>(view);
}
