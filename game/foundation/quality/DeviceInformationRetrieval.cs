/*
 * Collects the platform, screen, graphics and processor facts of the running machine into a
 * DeviceSpecifications, then derives the rest from them. The overload without arguments reads the
 * system and passes its findings to the other one, which can also be called with facts that come
 * from elsewhere. That one parses an Apple model for generation and version and works out the
 * device type from platform, model name or screen diagonal. Nothing is cached, so each call reads
 * the system again.
 */
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>Gathers the facts about a device. What it doesn't tell stays 0 or empty.</summary>
public static partial class DeviceInformationRetrieval
{
    /// <summary>In inches across.</summary>
    public const float kDiagonalLengthTabletThreshold = 7;
    /// <summary>
    /// Stands in when the pixel density is unknown. Being below the tablet threshold, it makes such
    /// an Android device a phone.
    /// </summary>
    const float UsualDiagonal = 5;

    /// <summary>
    /// Group 2 is the generation and group 3 the version: "iPhone12,3" gives 12 and 3.
    /// </summary>
    [GeneratedRegex("^(iPhone|iPad|Watch|AppleTV)([0-9]+),([0-9]+)", RegexOptions.IgnoreCase)]
    private static partial Regex AppleModel { get; }

    /// <summary>
    /// Shifting by 20 bits turns bytes into megabytes. The processor's frequency is cut at the
    /// point because StringToInt would turn "2400.000" into 0.
    /// </summary>
    public static DeviceSpecifications GetDeviceSpecifications()
    {
        var screen = World.Current.ScreenSize;
        var graphics = GraphicsDevice.Current;
        return GetDeviceSpecifications(new()
        {
            SysDevicePlatform = OperatingSystem.IsWindows() ? DevicePlatform.Windows
                : OperatingSystem.IsMacOS() ? DevicePlatform.Mac
                : OperatingSystem.IsLinux() ? DevicePlatform.Linux
                : DevicePlatform.Other,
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
            CpuProcessorFrequency = StringToInt(ProcessorFact("cpu MHz")?.Split('.')[0]),
            CpuProcessorName = ProcessorFact("model name") ?? RuntimeInformation.ProcessArchitecture.ToString(),
        });
    }

    /// <summary>Adds to what a system has told the type of the device and, from an Apple model, its generation.</summary>
    /// <param name="dotsPerInch">Across and down, as the display tells them; 0 is unknown.</param>
    public static DeviceSpecifications GetDeviceSpecifications(DeviceSpecifications told, Vector2 dotsPerInch = default)
    {
        // The groups of an empty or failed match have an empty value, which StringToInt turns into
        // 0, so no check for success is needed.
        var model = told.SysDevicePlatform == DevicePlatform.iOS ? AppleModel.Match(told.SysDeviceModel ?? "") : Match.Empty;
        // Makes a copy, so the caller's record stays as it was; a type, generation or version
        // already in it is replaced in the copy.
        return told with
        {
            SysDeviceType = TypeOf(told, dotsPerInch),
            SysDeviceGeneration = StringToInt(model.Groups[2].Value),
            SysDeviceVersion = StringToInt(model.Groups[3].Value),
        };
    }

    public static int StringToInt(string? text) => int.TryParse(text, out int value) ? value : 0;

    /// <summary>Linux has a file of lines such as "cpu MHz : 2400.000"; other systems have not.</summary>
    static string? ProcessorFact(string name)
    {
        const string Facts = "/proc/cpuinfo";
        if (!File.Exists(Facts)) return null;
        // Takes the first line that fits, so with several processors listed the first one speaks
        // for all.
        var line = File.ReadLines(Facts).FirstOrDefault(line => line.StartsWith(name, StringComparison.Ordinal));
        return line?[(line.IndexOf(':') + 1)..].Trim();
    }

    static DeviceType TypeOf(DeviceSpecifications device, Vector2 dotsPerInch) => device.SysDevicePlatform switch
    {
        DevicePlatform.iOS => TypeOfApple(device.SysDeviceModel),
        DevicePlatform.tvOS => DeviceType.TV,
        DevicePlatform.Android =>
            Diagonal(device, dotsPerInch) >= kDiagonalLengthTabletThreshold ? DeviceType.Tablet : DeviceType.Phone,
        DevicePlatform.PS4 or DevicePlatform.XboxOne or DevicePlatform.Switch => DeviceType.Console,
        _ => DeviceType.Desktop,
    };

    /// <summary>
    /// The order of tests matters only at the ends: no model at all is a desktop, and any name not
    /// recognised is a phone. Unlike the AppleModel pattern, these tests heed case.
    /// </summary>
    static DeviceType TypeOfApple(string? model) =>
        string.IsNullOrEmpty(model) ? DeviceType.Desktop
        : model.StartsWith("iPad", StringComparison.Ordinal) ? DeviceType.Tablet
        : model.StartsWith("Watch", StringComparison.Ordinal) ? DeviceType.Watch
        : model.StartsWith("AppleTV", StringComparison.Ordinal) ? DeviceType.TV
        : DeviceType.Phone;

    /// <summary>
    /// Pixels along the diagonal divided by the density give inches: 1080 by 1920 at 440 is about
    /// 5.0, a phone, and 1600 by 2560 at 320 about 9.4, a tablet.
    /// </summary>
    static float Diagonal(DeviceSpecifications device, Vector2 dotsPerInch)
    {
        // The larger density gives the smaller diagonal, and one axis is enough if the other is 0.
        float finer = MathF.Max(dotsPerInch.X, dotsPerInch.Y);
        return finer > 0 ? new Vector2(device.SysScreenWidth, device.SysScreenHeight).Length() / finer : UsualDiagonal;
    }
}
