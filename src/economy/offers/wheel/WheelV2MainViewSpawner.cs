[GameService]
public interface IWheelV2MainViewSpawner
{
    CoroutineHandle? ShowWheelV2MainView(Action? onWheelClosed);
}
