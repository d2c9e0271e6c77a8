using System.Text;

namespace Veylorn;

public sealed partial class WebClient
{
    readonly record struct Answer(byte[] Content, Dictionary<string, object?>? Json);

    Answer _answer = new([], null);

    /// <summary>The parsed answer of an API call, or {"res": code} when the call failed.</summary>
    public Dictionary<string, object?>? jsonData => _answer.Json;

    /// <summary>What an API call answered, unpacked.</summary>
    public ReadOnlySpan<byte> content => _answer.Content;
    public string text => Encoding.UTF8.GetString(content);

    /// <summary>-3 when the wait was given up, -2 when the transfer failed, 0 for an answer.</summary>
    public DP_RESULT getLastError() =>
        _bTimeout ? DP_RESULT.ERR_TIMEOUT : hasError ? DP_RESULT.ERR_NOT_FOUND : DP_RESULT.OK;

    /// <summary>Unpacks and parses as soon as the last byte is there, beside the game.</summary>
    static Task<Answer> Read(HttpTransfer transfer) => Workers.Await(async () =>
    {
        await transfer.Completed.ConfigureAwait(false);
        var content = Unpack(transfer);
        return new Answer(content, Json.Deserialize(content) as Dictionary<string, object?>);
    });

    static byte[] Unpack(HttpTransfer transfer)
    {
        var isPacked = transfer.Header("Content-Encoding") == "gzip" || transfer.Header("Content-Bundle") == "exec";
        if (!isPacked || transfer.Body is not [0x1F, 0x8B, ..])
            return transfer.Body;
        try
        {
            return GZip.Unpack(transfer.Body);
        }
        catch (InvalidDataException)
        {
            return [];
        }
    }
}
