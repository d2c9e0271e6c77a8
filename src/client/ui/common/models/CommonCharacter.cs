/*
 * Loads a character's picture and slides it in and out with a tween. Initialize requests the
 * texture, BringIn shows the picture and plays forward, Dismiss plays backward, and
 * OnTweenerFinish tells the owner which way has ended. Without a tween the picture just appears
 * and the owner hears nothing.
 */
namespace Veylorn;

/// <summary>A character's whole figure that slides into a screen and out again.</summary>
public sealed class CommonCharacter : Component
{
    [Ui] Picture _character;
    [Ui(Optional = true)] PositionTween? _tweener;

    SceneObject? _owner;
    string _folder = "", _bundleName = "";
    bool _isDismiss, _isTweenPlaying;

    /// <summary>The picture is there, or there is none to wait for.</summary>
    public bool IsReady { get; private set; }

    /// <summary>It has slid in.</summary>
    public bool IsDisp { get; private set; }

    /// <summary>
    /// True once FinishTween has been called after Dismiss, or right after Dismiss when there is no
    /// tween.
    /// </summary>
    public bool IsDismiss() => _isDismiss && !_isTweenPlaying;

    /// <param name="owner">Hears "FinishCharaAppear" and "FinishCharaExit".</param>
    /// <returns>False when there is no such picture.</returns>
    public bool Initialize(SceneObject? owner, string bundleName) => Initialize(owner, "Trimmed_WholeLong", bundleName);

    public bool Initialize(SceneObject? owner, string folder, string bundleName)
    {
        (_owner, _folder, _bundleName) = (owner, folder, bundleName);
        // A different picture is taken away at once, or the last character would be seen while the
        // new one loads.
        if (_character.Texture is { } last && last.Name != bundleName)
            _character.Texture = null;
        if (!DataManager.file.isServerFileExists(folder, bundleName))
        {
            DebugUtils.LogError($"{nameof(CommonCharacter)}::{nameof(Initialize)} bundle is not found. [{folder}/{bundleName}]");
            // Counts as ready, so that a screen waiting for the picture can go on without it.
            IsReady = true;
            return false;
        }
        // Cleared before the request, because the callback sets it.
        IsReady = false;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + folder, bundleName, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            // Drops an answer that comes after the component is gone or after Initialize has asked
            // for another picture.
            if (!this || (_folder, _bundleName) != (folder, bundleName))
                return;
            SetCharacterTexture((Texture)asset.assetObject);
            IsReady = true;
        });
        return true;
    }

    /// <summary>
    /// The object becomes active, but the picture stays unseen until BringIn enables it.
    /// </summary>
    public void SetCharacterTexture(Texture? texture)
    {
        _character.Texture = texture;
        _character.Object.Active = true;
    }

    /// <param name="skipAnimation">It stands there at once.</param>
    public void BringIn(bool skipAnimation)
    {
        _character.Enabled = true;
        if (!_tweener)
            return;
        _isTweenPlaying = true;
        _tweener.PlayForward();
        if (skipAnimation)
            _tweener.Finish();
        else
            _tweener.ResetToStart();
    }

    public void Dismiss()
    {
        _isDismiss = true;
        if (!_tweener)
            return;
        _isTweenPlaying = true;
        _tweener.PlayReverse();
    }

    public void FinishTween() => _isTweenPlaying = false;

    public void OnTweenerFinish()
    {
        if (!_owner || !_tweener)
            return;
        // The direction tells which way has ended: Forward means it is in, and the other way makes
        // IsDisp false again.
        IsDisp = _tweener.Direction == TweenDirection.Forward;
        _owner.Send(IsDisp ? "FinishCharaAppear" : "FinishCharaExit");
    }

    protected override void OnCreate() => _character.Enabled = false;
}
