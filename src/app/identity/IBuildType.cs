public interface IBuildType
{
    bool IsFinal();

    bool IsProfile();

    bool IsDebug();
}
