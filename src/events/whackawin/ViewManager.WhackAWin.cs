public sealed partial class ViewManager
{
    /// <summary>
    /// Binds the view to DozodUVezCardController by its interface, IDozodUVezCardView.
    /// </summary>
    [ViewRow(27)]
    private void CreateAndRegisterDozodUVezCardView(DozodUVezCardView view) => Bind<DozodUVezCardController, IDozodUVezCardView>(view);
}
