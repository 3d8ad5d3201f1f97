/// <summary>Lets services destroy engine objects.</summary>
public interface ISceneHelperWrapper
{
    void Destroy(EngineObject? obj, float delay = 0);
}

public class SceneHelperWrapper : ISceneHelperWrapper
{
    public void Destroy(EngineObject? obj, float delay = 0) => SceneHelper.Destroy(obj, delay);
}
