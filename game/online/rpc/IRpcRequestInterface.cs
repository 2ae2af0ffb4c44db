namespace Cloud.Rpc;

/// <summary>Reads the replies that a <see cref="RpcRequestController{T}"/> gets.</summary>
public interface IRpcRequestInterface
{
    /// <summary>Says whether the reply was of use.</summary>
    bool ProcessJson(string className, string methodName, string jsonString);
}
