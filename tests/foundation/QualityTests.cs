using TollmarkPackages.AutoQualitySettings;
using TollmarkPackages.GrindleDb;
using static TollmarkPackages.AutoQualitySettings.QualitySettingsManager;

namespace Blueline.Tests;

public class QualityTests : WorldTest
{
    static byte[] Shipped() => [.. Assets.RequireFile<BinaryAsset>("DeviceDatabase").Bytes];

    static string? SettingsName(GrindleDatabase database, DevicePlatform platform, string? model = null, string? gpu = null) =>
        DeviceDatabaseAccessor.GetRenderSettings(database,
            new() { SysDevicePlatform = platform, SysDeviceModel = model, GfxDeviceName = gpu }).SettingsName;

    [Theory]
    [InlineData("GRND", 4, 2), InlineData("GRND", 8, 99)]
    [InlineData("ROWS", 4, 0), InlineData("ATDS", 4, int.MaxValue), InlineData("TBDF", 4, 7), InlineData("TBRI", 4, -8)]
    public void AWrongVersionOrLengthEndsTheReadingWithAnError(string tag, int offset, int value)
    {
        World.Current.Strict = false;
        byte[] bytes = Shipped();
        BitConverter.TryWriteBytes(bytes.AsSpan(bytes.AsSpan().IndexOf(System.Text.Encoding.ASCII.GetBytes(tag)) + offset),
            value);
        Assert.Equal("Builtin", SettingsName(DeviceDatabaseAccessor.ReadDatabase(new("Damaged", bytes)), DevicePlatform.Windows));
        Assert.Equal(Log.Level.Error, Assert.Single(Logged).Level);
    }

    [Fact]
    public void ARowWithoutItsMarkerIsSkippedAndTheNextOneIsRead()
    {
        byte[] bytes = Shipped();
        bytes[bytes.AsSpan().IndexOf("ROWS"u8) + 8] = 0;
        var database = DeviceDatabaseAccessor.ReadDatabase(new("Damaged", bytes));
        Assert.Equal(("Builtin", "Platform:Mac-0"),
            (SettingsName(database, DevicePlatform.Windows), SettingsName(database, DevicePlatform.Mac)));
    }

    [Fact]
    public void AnUnknownModelGetsTheSettingsOfTheNearestKnownOne()
    {
        var database = DeviceDatabaseAccessor.ReadDatabase(null);
        void Add<T>(string table, T row) where T : class, new() => database.GetTable<T>(table)!.AddRow(row);
        Add("android_gpu_type_detection_regex",
            new DbTableAndroidGpuDetectionRegex { GpuVendorName = "Chip", GpuVendorRegex = @"(chip) (\d+)" });
        foreach (string model in (string[])["506", "540"])
            Add("android_gpu_render_settings",
                new DbTableAndroidGpuRenderSettings { GpuModel = model, GpuNearMatcherRegex = @"()(\d+)" });
        Add("apple_device_type_detection_regex", new DbTableAppleDeviceDetectionRegex { DeviceRegex = @"(phone)(\d+),(\d+)" });
        foreach (int version in (int[])[3, 1])
            Add("apple_device_render_settings",
                new DbTableAppleDeviceRenderSettings { Generation = 11, Version = version, SettingsName = $"11.{version}" });

        Assert.Equal("Gpu:Chip-540", SettingsName(database, DevicePlatform.Android, gpu: "Chip 530"));
        Assert.Equal("Device:Apple-11.1", SettingsName(database, DevicePlatform.iOS, model: "Phone12,2"));
    }

    [Theory]
    [InlineData(DevicePlatform.iOS, "iPhone10,3", 0, DeviceType.Phone, 10, 3)]
    [InlineData(DevicePlatform.iOS, "iPad7", 0, DeviceType.Tablet, 0, 0)]
    [InlineData(DevicePlatform.iOS, null, 0, DeviceType.Desktop, 0, 0)]
    [InlineData(DevicePlatform.Android, "iPhone10,3", 400, DeviceType.Phone, 0, 0)]
    [InlineData(DevicePlatform.Android, null, 200, DeviceType.Tablet, 0, 0)]
    [InlineData(DevicePlatform.Android, null, 0, DeviceType.Phone, 0, 0)]
    public void ADeviceIsKnownByItsModelOrItsSize(DevicePlatform platform, string? model, float dotsPerInch, DeviceType type,
        int generation, int version)
    {
        var device = DeviceInformationRetrieval.GetDeviceSpecifications(
            new() { SysDevicePlatform = platform, SysDeviceModel = model, SysScreenWidth = 1080, SysScreenHeight = 1920 },
            new(dotsPerInch / 2, dotsPerInch));
        Assert.Equal((type, generation, version),
            (device.SysDeviceType, device.SysDeviceGeneration, device.SysDeviceVersion));
    }

    [Theory]
    [InlineData(15999, BenchmarkClassification.Low, 0, "plain"), InlineData(29999, BenchmarkClassification.Medium, 0, "plain")]
    [InlineData(30000, BenchmarkClassification.High, 4, "rich"), InlineData(60000, BenchmarkClassification.VeryHigh, 4, "rich")]
    public void TheMeasuredDrawingDecidesTheClassAtSixtyFramesASecond(int measured, BenchmarkClassification expected, int samples,
        string effect)
    {
        var graphics = GraphicsDevice.Current;
        graphics.Benchmark = measured;
        Services.Start();
        Frames(2);
        Assert.Equal((expected, samples, 60),
            (instance.GetDeviceBenchmarkClassification(), graphics.Samples, graphics.TargetFrameRate));
        Assert.Equal(effect, new QualityFieldString { Low = "plain", High = "rich" }.GetValue());
    }

    [Fact]
    public void ARefusedReportIsTriedAgainAfterTenMinutes()
    {
        Services.Start();
        Frames(2);
        GraphicsDevice.Current.Benchmark = 30000;
        Seconds(599);
        Assert.Equal(BenchmarkClassification.Low, instance.GetDeviceBenchmarkClassification());
        Seconds(2);
        Assert.Equal(BenchmarkClassification.High, instance.GetDeviceBenchmarkClassification());
    }
}
