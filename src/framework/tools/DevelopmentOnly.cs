/// <summary>Takes its object out of the game; it is for whoever builds the scene.</summary>
public class DevelopmentOnly : Component
{
    public bool orEditor = true;

    protected override void OnCreated() => Destroy(GameObject);
}

public class CannotProcessException : Exception;
