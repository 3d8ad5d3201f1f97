/// <summary>Passes the back key on to the application.</summary>
[NotBuilt("the notices of pause, resume and quit")]
public partial class VexoApplicationBehaviour : Component
{
    protected override void OnStep()
    {
        if (Input.KeyDown(Key.Escape))
            VexoApplication.Instance?.SendHardwareBackEvent();
    }
}
