namespace TollmarkPackages.AutoQualitySettings;

/// <summary>What a device runs; the names are also those in the device database.</summary>
public enum DevicePlatform { iOS, tvOS, Android, Windows, Mac, Linux, PS4, XboxOne, Switch, WebGL, Other }
