/// <summary>Joins what identifies the device and its player now with what was known before, and keeps it.</summary>
public sealed class LocalBackupSaveStartupStep(DeviceIdentifierBackup deviceData, IAuthenticationService authService, bool preferOldestData)
    : InstantStep
{
    protected override void Run()
    {
        try
        {
            if (LocallyStoredDictBackedData.TryLoadFromDevice<DeviceIdentifierBackup>(out var stored))
                deviceData.MergeValuesFromOtherData(stored, preferOldestData);
            if (!string.IsNullOrEmpty(authService.HashedUUID))
                deviceData.AddLinkedIdentifiers(authService.HashedUUID, authService.LinkedIdentifiers);
            deviceData.SaveToDevice();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
