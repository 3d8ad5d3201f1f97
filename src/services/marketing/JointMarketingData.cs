/*
 * Keeps the installation's id, date, event counter and session as one JSON text in the
 * preferences. The constructor reads it or begins a new one, and each later change writes the
 * whole text again. JointMarketingService decides when a session starts; the analytics take the
 * ids and the next event number from here.
 */
using System.Text.Json;
using Halcyra.Identifiers;
using Halcyra.Utils.Json;

namespace Halcyra.JointMarketing;

/// <summary>What the marketing service keeps of this installation.</summary>
public sealed class JointMarketingData
{
    private const string DATA_KEY = "com.vexogames.halcyra.jointmarketing.persistentdata.1";

    private readonly Data data;

    public JointMarketingData()
    {
        try
        {
            if (Preferences.GetString(DATA_KEY) is { Length: > 0 } stored)
                data = JsonText.Read<Data>(stored)!;
        }
        catch (JsonException exception)
        {
            // Text that can't be read leaves data null, so this counts as a new installation.
            Log.Exception(exception);
        }
        // Must be asked before the next line fills data.
        IsNewInstall = data == null;
        // The last active time stays 0, which makes MinutesSinceActive huge, so the first check
        // starts a session.
        data ??= new Data { InstallId = DeviceIdentifiers.Inst.InstallId ?? "", InstallDateInTicks = DateTime.UtcNow.Ticks };
        Save();
    }

    public bool IsNewInstall { get; }

    public string InstallId => data.InstallId;

    public string SessionId => data.SessionId;

    public double HoursSinceInstall => TimeSpan.FromTicks(DateTime.UtcNow.Ticks - data.InstallDateInTicks).TotalHours;

    public double MinutesSinceActive => TimeSpan.FromTicks(DateTime.UtcNow.Ticks - data.LastSessionActiveTimeInTicks).TotalMinutes;

    public int GetNextInstallEventNum()
    {
        // Returns the number before raising it: the first event gets 0, the next 1.
        var next = data.InstallEventNum++;
        Save();
        return next;
    }

    public void StartSession()
    {
        data.SessionId = Guid.NewGuid().ToString();
        UpdateLastSessionActiveTime();
    }

    public void UpdateLastSessionActiveTime()
    {
        data.LastSessionActiveTimeInTicks = DateTime.UtcNow.Ticks;
        Save();
    }

    private void Save() => Preferences.SetString(DATA_KEY, JsonText.Write(data));

    private sealed class Data
    {
        public string InstallId = "";
        public long InstallDateInTicks;
        public int InstallEventNum;
        public string SessionId = "";
        public long LastSessionActiveTimeInTicks;
    }
}
