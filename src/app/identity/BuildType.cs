public sealed class BuildType : IBuildType
{
    public bool IsFinal() => true;

    public bool IsProfile() => false;

    public bool IsDebug() => false;
}
