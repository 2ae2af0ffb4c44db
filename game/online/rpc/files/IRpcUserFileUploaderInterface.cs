namespace Cloud.Rpc;

/// <summary>Hears which files an <see cref="RpcUserFileUploader"/> has stored.</summary>
public interface IRpcUserFileUploaderInterface
{
    /// <summary>The answer changes nothing for the queue.</summary>
    bool UserFileUploadComplete(string uploadType, RpcUserFileUploaderDataObject upload);
}
