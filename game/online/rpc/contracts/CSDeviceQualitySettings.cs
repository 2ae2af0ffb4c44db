/*
 * Describes a device to the server and carries back the render settings to use on it.
 * RpcRequestPutDeviceInfo.FromDeviceInfo turns a DeviceSpecifications into a short summary with
 * the full details nested in it. The answer may hold an RpcResponseRenderSettings, which
 * ToDeviceRenderSettings turns into the type the quality code uses. RpcJson lists the two outer
 * types, and the nested ones are found through their properties.
 */
using System.Text.Json.Serialization;
using TollmarkPackages.AutoQualitySettings;

namespace Cloud.Rpc;

/// <summary>The call by which a device reports itself and gets its render settings.</summary>
public static partial class CSDeviceQualitySettings
{
    public const string kRpcClassName = "csdevicequalitysettings", kRpcMethodPutDeviceInfo = "reportDeviceInfo";
    /// <summary>
    /// Replaces null text alone; an empty string goes out as it is.
    /// </summary>
    const string Missing = "n/a";

    public sealed record RpcRequestPutDeviceInfo(
        string DevicePlatform, string DeviceModel, string GfxDeviceName, int GfxPixelCountRounded,
        RpcDeviceFullInfo DeviceFullInfo)
    {
        /// <summary>The local platform has no list of devices, and goes by how fast the window drew.</summary>
        public int MeasuredBenchmark { get; init; }

        /// <summary>
        /// Both integer divisions round down before the product, so nearby screen sizes share a
        /// number: 1920 x 1080 gives 15 * 6 = 90, and 1366 x 768 gives 10 * 4 = 40. A side under
        /// 128 wide or 180 high gives 0. MeasuredBenchmark is not filled here and stays 0 unless
        /// the caller sets it.
        /// </summary>
        public static RpcRequestPutDeviceInfo FromDeviceInfo(DeviceSpecifications d) => new(
            d.SysDevicePlatform.ToString(), d.SysDeviceModel ?? Missing, d.GfxDeviceName ?? Missing,
            d.SysScreenWidth / 128 * (d.SysScreenHeight / 180), RpcDeviceFullInfo.FromDeviceInfo(d));
    }

    public sealed record RpcDeviceFullInfo(
        string SysDevicePlatform, string SysDeviceType, string SysDeviceModel,
        int SysMemoryMegabytes, int SysScreenWidth, int SysScreenHeight, int SysPixelCount,
        int GfxMemoryMegabytes, int GfxShaderLevel,
        string GfxDeviceName, string GfxVendorName, bool GfxSupportsInstancing, bool GfxSupportsCompute,
        int CpuProcessorCount, int CpuProcessorFrequency, string CpuProcessorName)
    {
        /// <summary>
        /// Arguments go by position, and neighbours often share a type, so a swapped pair would
        /// compile and report wrong values. SysPixelCount is copied, not worked out from width and
        /// height.
        /// </summary>
        public static RpcDeviceFullInfo FromDeviceInfo(DeviceSpecifications d) => new(
            d.SysDevicePlatform.ToString(), d.SysDeviceType.ToString(), d.SysDeviceModel ?? Missing,
            d.SysMemoryMegabytes, d.SysScreenWidth, d.SysScreenHeight, d.SysPixelCount, d.GfxMemoryMegabytes, d.GfxShaderLevel,
            d.GfxDeviceName ?? Missing, d.GfxVendorName ?? Missing, d.GfxSupportsInstancing, d.GfxSupportsCompute,
            d.CpuProcessorCount, d.CpuProcessorFrequency, d.CpuProcessorName ?? Missing);
    }

    /// <summary>
    /// RenderSettings can be null whatever Success says, so check it before converting.
    /// </summary>
    public sealed record RpcResponsePutDeviceInfo(RpcResponseRenderSettings? RenderSettings, string? DeviceID, bool Success);

    public sealed record RpcResponseRenderSettings(string? SettingsName, string? SettingsGuid, int ConfidenceLevel, int Benchmark,
        int ShaderLod, int AnisoLevel, int AntialiasingLevel, bool HintRealtimeShadows, int HintMaxFps)
    {
        /// <summary>
        /// Keep this order in step with the DeviceRenderSettings constructor; several neighbouring
        /// arguments are plain ints.
        /// </summary>
        public DeviceRenderSettings ToDeviceRenderSettings() => new(SettingsName, SettingsGuid, ConfidenceLevel, Benchmark,
            ShaderLod, AnisoLevel, AntialiasingLevel, HintRealtimeShadows, HintMaxFps);
    }

    [JsonSerializable(typeof(RpcRequestPutDeviceInfo))]
    [JsonSerializable(typeof(RpcResponsePutDeviceInfo))]
    internal sealed partial class RpcJson : JsonSerializerContext;
}
