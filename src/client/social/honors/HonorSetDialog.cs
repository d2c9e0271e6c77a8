namespace Veylorn;

/// <summary>Tells whether the server has taken the new title.</summary>
public sealed class HonorSetDialog : DialogBase
{
    [Ui] Label _message, _failure;
    [Ui] HonorPlateButton _previewHonor;
    Action<bool>? _callback;
    bool _success, _decided = true;

    /// <param name="callback">Hears, when the player has read it, whether the title was saved.</param>
    public void BringIn(DP_RESULT result, PlayerHonorData title, Action<bool> callback)
    {
        (_callback, _success, _decided) = (callback, result == DP_RESULT.OK, false);
        BringIn();
        (_message.Object.Active, _failure.Object.Active) = (_success, !_success);
        _previewHonor.Initialize(usePhrase: true, useEffect: true, null, 1);
        _previewHonor.SetHonorData(title);
        _previewHonor.SetActive(_success);
    }

    protected override void Ok()
    {
        if (_decided)
            return;
        _decided = true;
        Sfx.Play("SE_TOUCH");
        Dismiss(destroy: false);
        _callback?.Invoke(_success);
    }

    protected override bool TakesBackKey => !_decided;
    protected override void OnBackKey() => Ok();
}
