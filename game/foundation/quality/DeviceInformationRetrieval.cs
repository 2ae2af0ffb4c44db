using System.Runtime.InteropServices;

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>Gathers the facts about this computer. What it doesn't tell stays 0 or empty.</summary>
public static class DeviceInformationRetrieval
{
    public static DeviceSpecifications GetDeviceSpecifications()
    {
        var screen = World.Current.ScreenSize;
        var graphics = GraphicsDevice.Current;
        return new()
        {
            SysDevicePlatform = OperatingSystem.IsWindows() ? DevicePlatform.Windows
                : OperatingSystem.IsMacOS() ? DevicePlatform.Mac
                : OperatingSystem.IsLinux() ? DevicePlatform.Linux
                : DevicePlatform.Other,
            SysDeviceType = DeviceType.Desktop,
            SysDeviceModel = OperatingSystem.IsWindows() ? "PC" : RuntimeInformation.OSDescription,
            SysMemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            SysScreenWidth = (int)screen.X,
            SysScreenHeight = (int)screen.Y,
            GfxShaderLevel = graphics.ShaderLevel,
            GfxDeviceName = graphics.Name,
            GfxVendorName = graphics.Vendor,
            GfxSupportsInstancing = graphics.ShaderLevel >= 33,
            GfxSupportsCompute = graphics.ShaderLevel >= 43,
            CpuProcessorCount = Environment.ProcessorCount,
            CpuProcessorName = RuntimeInformation.ProcessArchitecture.ToString(),
        };
    }

    public static int StringToInt(string? text) => int.TryParse(text, out int value) ? value : 0;
}
