namespace Blueline.Tests;

/// <summary>The two record files, byte for byte as the first version of the game wrote them.</summary>
static class FirstVersionRecords
{
    // Sound off, the high camera.
    const string Settings = """
        AAEAAAD/////AQAAAAAAAAAMAgAAAD9CbHVlbGluZSwgVmVyc2lvbj0wLjAuMC4wLCBDdWx0dXJlPW5ldXRyYWwsIFB1YmxpY0tleVRva2VuPW51
        bGwFAQAAAAxVc2VyU2V0dGluZ3MFAAAAB1NvdW5kT24JU2VuZFN0YXRzCkdhbWVDYW1lcmESRW5hYmxlVmlzdWFsQXNzaXN0CF9jYW5TYXZlAAAE
        AAABASRaYXpvdmFaaWRvLk1hdGNoUHJlc2VudGVyK0ZvbGxvd1R5cGUCAAAAAQECAAAAAAEF/f///yRaYXpvdmFaaWRvLk1hdGNoUHJlc2VudGVy
        K0ZvbGxvd1R5cGUBAAAAB3ZhbHVlX18ACAIAAAACAAAAAQAL
        """;

    // Three matches won of five, in the season "winter", and a promotion in season 2.
    const string UserStats = """
        AAEAAAD/////AQAAAAAAAAAMAgAAAD9CbHVlbGluZSwgVmVyc2lvbj0wLjAuMC4wLCBDdWx0dXJlPW5ldXRyYWwsIFB1YmxpY0tleVRva2VuPW51
        bGwFAQAAAAlVc2VyU3RhdHMJAAAADk1hdGNoZXNTdGFydGVkEE1hdGNoZXNDb21wbGV0ZWQKTWF0Y2hlc1dvbhFTZWVuRmFjZWJvb2tQb3B1cA9D
        dXJyZW50U2Vhc29uSUQZU2Vhc29uUHVyY2hhc2VQbGF5Q291bnRlcghUcm9waGllcwZUaXRsZXMIX2NhblNhdmUAAAAAAQAHAwAICAgBCAiCAVN5
        c3RlbS5Db2xsZWN0aW9ucy5HZW5lcmljLkxpc3RgMVtbVXNlclN0YXRzK0xlYWd1ZUNoYW1waW9uc2hpcCwgQmx1ZWxpbmUsIFZlcnNpb249MC4w
        LjAuMCwgQ3VsdHVyZT1uZXV0cmFsLCBQdWJsaWNLZXlUb2tlbj1udWxsXV0BAgAAAAUAAAAEAAAAAwAAAAAGAwAAAAZ3aW50ZXL/////CQQAAAAJ
        BQAAAAAPBAAAAAYAAAAIAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAABAUAAACCAVN5c3RlbS5Db2xsZWN0aW9ucy5HZW5lcmljLkxpc3RgMVtbVXNl
        clN0YXRzK0xlYWd1ZUNoYW1waW9uc2hpcCwgQmx1ZWxpbmUsIFZlcnNpb249MC4wLjAuMCwgQ3VsdHVyZT1uZXV0cmFsLCBQdWJsaWNLZXlUb2tl
        bj1udWxsXV0DAAAABl9pdGVtcwVfc2l6ZQhfdmVyc2lvbgQAAB5Vc2VyU3RhdHMrTGVhZ3VlQ2hhbXBpb25zaGlwW10CAAAACAgJBgAAAAEAAAAB
        AAAABwYAAAAAAQAAAAQAAAAEHFVzZXJTdGF0cytMZWFndWVDaGFtcGlvbnNoaXACAAAACQcAAAAKCgoFBwAAABxVc2VyU3RhdHMrTGVhZ3VlQ2hh
        bXBpb25zaGlwBQAAAARUeXBlBlNlYXNvbgRUaWVyBUxldmVsBlN0YXR1cwQAAAAAFFVzZXJTdGF0cytUcm9waHlUeXBlAgAAAAgICAgCAAAABfj/
        //8UVXNlclN0YXRzK1Ryb3BoeVR5cGUBAAAAB3ZhbHVlX18ACAIAAAABAAAAAgAAAAAAAAAAAAAAAAAAAAs=
        """;

    public static void WriteTo(string dataFolder)
    {
        string folder = Directory.CreateDirectory(Path.Combine(dataFolder, "records", "local")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "Settings.record"), Convert.FromBase64String(Settings));
        File.WriteAllBytes(Path.Combine(folder, "UserStats.record"), Convert.FromBase64String(UserStats));
    }
}
