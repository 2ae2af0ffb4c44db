using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Nimbar.Cloud;

/// <summary>One call of a server method, with JSON going out and coming back.</summary>
public sealed class RPC<T>(string className, string methodName, T parameters, JsonTypeInfo<T> shape)
{
    public string? JSONResponse { get; private set; }
    public bool IsAnyError => JSONResponse is null;

    public Wait Connect()
    {
        JSONResponse = CloudServices.Cloud?.Call(className, methodName, JsonSerializer.Serialize(parameters, shape));
        return Wait.NextFrame;
    }
}
