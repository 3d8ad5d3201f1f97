[NotBuilt]
public partial class PlayerProfileNameChangeHandler(IGenericDialogManager genericDialogManager, IPlayerData playerData)
{
    /// <summary>
    /// Set from the constructor and without a setter, so it stays the same for the object's life.
    /// </summary>
    protected IGenericDialogManager GenericDialogManager { get; } = genericDialogManager;

    protected IPlayerData PlayerData { get; } = playerData;

    public void EditPlayerName(Component inputField)
    {
    }
}
