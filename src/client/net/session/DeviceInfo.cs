using System.Globalization;
using System.Runtime.InteropServices;

namespace Veylorn;

/// <summary>What the server learns about this machine. Nothing in it points to a person.</summary>
public static class DeviceInfo
{
    public static string Model => $"PC {RuntimeInformation.OSArchitecture}";
    public static string Processor => $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores";
    public static string OperatingSystem => RuntimeInformation.OSDescription;
    public static int MemoryMB => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The system's language in English, such as "Japanese".</summary>
    public static string Language => CultureInfo.InstalledUICulture.EnglishName.Split(' ')[0];

    /// <summary>The record that a login sends.</summary>
    public static string CreateDeviceInfo() => Json.Serialize(new Dictionary<string, object?>
    {
        ["APP"] = new Dictionary<string, object?>
        {
            ["Version"] = AppInit.appVersion,
            ["Revision"] = NativePlugin.svnRevision,
            ["time"] = DataManager.getUnixTime().ToString(CultureInfo.InvariantCulture),
            ["Lang"] = Language,
        },
        ["DEV"] = new Dictionary<string, object?>
        {
            ["Model"] = Model,
            ["CPU"] = Processor,
            ["GPU"] = "OpenGL",
            ["OSVersion"] = OperatingSystem,
            ["UserUniqueID"] = DataManager.UUID,
            ["SysRAM"] = MemoryMB,
            ["VideoRAM"] = 0,
            ["OS"] = "2",
            // There is no push service for desktops.
            ["Token"] = null,
        },
    });
}
