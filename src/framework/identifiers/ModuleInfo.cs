namespace Halcyra.Identifiers;

public static class ModuleInfo
{
    public static string Version => "1.21.12";
}
