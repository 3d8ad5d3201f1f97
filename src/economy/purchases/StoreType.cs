namespace NewIAP;

[Flags]
public enum StoreType
{
    unknown = 0,
    ios = 1,
    google = 2,
    amazon = 4,
    android = google | amazon,
    facebook = 8,
    windows = 0x10,
    mobile = ios | android | windows,
    mac = 0x20,
    desktop = facebook | windows | mac,
    none = 0x8000,
    all = ~none,
}
