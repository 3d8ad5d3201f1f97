namespace Brontal;

/// <summary>Names a package of the SDK. The short name is its identity, and smaller priorities start earlier.</summary>
public sealed record BrontalSdkPackage(int Priority, string Bundle, string ShortName, string Version)
{
    public bool Equals(BrontalSdkPackage? other) => ShortName == other?.ShortName;

    public override int GetHashCode() => ShortName.GetHashCode();

    public override string ToString() => ShortName;
}

/// <summary>Sets a package up in three phases, each of which all packages pass before the next one begins.</summary>
public abstract class GenericSdkPackageSetup(BrontalSdkPackage package)
{
    public BrontalSdkPackage GetPackage() => package;

    public virtual void BeforeInit()
    {
    }

    /// <summary>Makes and registers the package's services. Those of packages with smaller priorities are there already.</summary>
    public abstract void Init();

    public virtual void AfterInit()
    {
    }
}
