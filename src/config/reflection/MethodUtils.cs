using System.Reflection;

namespace Vexo.ReflectionUtils;

[NotBuilt]
public static partial class MethodUtils
{
    public static MethodInfo[] GetMethodsMatchingName(Type type, string name,
        BindingFlags bindingFlags = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public) => [];
}
