namespace Veylorn;

// How a request becomes an asset. Reading, comparing and unpacking happen beside the game.
public sealed partial class AssetBundleManager
{
    const string BodyFolder = "Character";

    IEnumerator Load(LoadInfo info)
    {
        try
        {
            var isDelivered = !info.IsGivenUp && (IsListOld || IsListed(info));
            var reading = Workers.Run(() => Fetch(info, isChecked: false, isDelivered));
            yield return reading;
            if (reading.Result.File is null && !info.IsGivenUp)
            {
                if (IsListOld)
                    yield return DataManager.accessor.getMasterFileList(static _ => { }, ErrorRetry.Infinite);
                if (IsListed(info))
                {
                    DP_RESULT? result = null;
                    Download(info, answer => result = answer);
                    while (result is null)
                        yield return null;
                    if (result != DP_RESULT.OK)
                    {
                        Fail(info, result.Value);
                        yield break;
                    }
                    yield return reading = Workers.Run(() => Fetch(info, isChecked: true, isDelivered: true));
                }
            }
            if (info.reqDownloadOnly || info.reqRelease)
                yield break;

            var (file, asset, isOpened) = reading.Result;
            if (!isOpened && Resources.IsForAnyThread(info.fileType))
            {
                var opening = Workers.Run(() => Open(info, file));
                yield return opening;
                asset = opening.Result;
            }
            else if (file is null && info is { Folder: BodyFolder, fileFullPath: not null })
            {
                // A body that no server has is made here, which takes longer than a frame.
                var making = Workers.Run(() =>
                {
                    var made = Artwork.Models($"{BodyFolder}/{info.fileName}");
                    made?.Unpack(info.fileName);
                    return made;
                });
                yield return making;
                asset = making.IsCompletedSuccessfully ? making.Result?.Build(info.fileName) ?? Open(info, null) : null;
            }
            else if (!isOpened)
                asset = Open(info, file);
            if (info.reqRelease)
                yield break;
            if (asset is null && file is not null)
                Reject(info);
            else
                Finish(info, asset);
        }
        finally
        {
            _units.Remove(info);
        }
    }

    /// <summary>Reads the bundle and, if any thread may, opens it at once: each return to the game costs a frame.</summary>
    /// <param name="isDelivered">The server may have what the device lacks.</param>
    static (byte[]? File, object? Asset, bool IsOpened) Fetch(LoadInfo info, bool isChecked, bool isDelivered)
    {
        var file = Read(info, isChecked);
        if (file is null && isDelivered || info.reqDownloadOnly)
            return (file, null, false);
        if (Resources.IsForAnyThread(info.fileType))
            return (file, Open(info, file), true);
        if (file is null)
            return default;
        try
        {
            info.Bundle = Unwrap(info, file);
            info.Bundle?.Unpack();
        }
        catch (Exception e)
        {
            info.Bundle = null;
            DebugUtils.LogError($"{info.FullName}: {e.Message}");
        }
        return (file, null, info.Bundle is null);
    }

    /// <summary>Null when it is damaged or something else than what was asked for. To be called once for a file, which it decodes in place.</summary>
    static BundleFile? Unwrap(LoadInfo info, byte[] file) =>
        ServerProvider.DecodeXorData(file) && BundleFile.Read(file) is { } bundle && bundle.Name == info.fileName ? bundle : null;

    /// <summary>The bundle on this device; none when it is missing or not the one that the server lists.</summary>
    /// <param name="isChecked">The download has compared it.</param>
    static byte[]? Read(LoadInfo info, bool isChecked)
    {
        if (info.IsGivenUp || info.fileFullPath is not { } path || !File.Exists(path))
            return null;
        try
        {
            var file = File.ReadAllBytes(path);
            return isChecked || DataManager.file.isFileHashValid($"{info.Folder}/{info.fileName}{BundleExt}", file) ? file : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    static bool IsConnected => !string.IsNullOrEmpty(DataAccessor.provider?.strContentsRoot);
    static bool IsListOld => IsConnected && DataManager.file.needFilelistUpdate;

    /// <summary>The server's list is complete: what it doesn't name need not be asked for.</summary>
    static bool IsListed(LoadInfo info) => IsConnected && DataManager.file.isServerFileExists(info.Folder, info.fileName);

    void Download(LoadInfo info, Action<DP_RESULT> callback)
    {
        var server = DataManager.accessor;
        var handle = server.requestDownload2(new(info.Folder, info.fileName + BundleExt));
        // Without a question in between, a server that is down would be asked every frame.
        var delay = info.try_count > 0 && _downloadErrorHandleMode == ErrorHandleMode.TutorialForceRetry ? 1 : 0;
        _downloads++;
        server.startDownload2((result, www) =>
        {
            _downloads--;
            if (www is { isRefused: true } || result is DP_RESULT.ERR_WRONG_FILEHASH or DP_RESULT.ERR_ARG_MISMATCH)
                info.Refusals++;
            server.releaseDownload2(handle);
            callback(result);
        }, handle, delay);
    }

    /// <summary>What the bundle holds, if it is what was asked for. Without a bundle the game's own asset of that name.</summary>
    static object? Open(LoadInfo info, byte[]? file)
    {
        try
        {
            if (file is not null)
                return (info.Bundle ?? Unwrap(info, file)) is { } bundle ? Resources.Open(info.fileType, bundle) : null;
            return info.fileFullPath is null ? null : Resources.Load(info.fileType, $"{info.Folder}/{info.fileName}");
        }
        catch (Exception e)
        {
            DebugUtils.LogError($"{info.FullName}: {e.Message}");
            return null;
        }
    }

    void Finish(LoadInfo info, object? asset)
    {
        if (asset is null)
        {
            Log.ErrorOnce($"\"{info.FullName}\" ({info.fileType.Name}) is nowhere; a plain one stands in");
            asset = Resources.Plain(info.fileType, info.fileName);
        }
        var entry = Keep(new(info.filePath, info.fileName, info.fileType, asset, info.isStatic));
        foreach (var callback in Delegate.EnumerateInvocationList(info._callbackFunc))
            try
            {
                callback(entry);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
    }
}
