using Nimbar.Types;

namespace Nimbar.Helpers;

/// <summary>The form in which the SDK's objects describe themselves for the log.</summary>
public static class StringExtensions
{
    public static string ToStringParams(this NBObject wrapper, params ParamPair[] pairs) =>
        $"{wrapper.GetType().Name}<0x{wrapper.Ptr,16:X16}>[{string.Join(", ", pairs)}]";

    public static string ToStringParams(this object thing, params ParamPair[] pairs) =>
        $"{thing.GetType().Name}[{string.Join(", ", pairs)}]";
}
