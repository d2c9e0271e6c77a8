namespace Veylorn;

/// <summary>Takes the transfer password, without which no account is deleted.</summary>
public sealed class PanelDeleteAccountPassword : DeleteAccountDialog
{
    [Ui] InputField _inputPassword;
    [Ui] Label _labelDelete;

    Action<bool, string, string>? _callback;
    string _id = "", _password = "";

    public static PanelDeleteAccountPassword? Create(SceneObject? parent) =>
        Create<PanelDeleteAccountPassword>("2D/Prefab/Common/Ver3/Panel_DeleteAccountPassword", parent);

    /// <param name="callback">Learns whether to go on, with the id and the password.</param>
    public void Initialize(string transferID, Action<bool, string, string> callback)
    {
        (_id, _callback) = (transferID, callback);
        SetPassword();
        BringIn();
    }

    protected override void Answer(bool goesOn) => _callback?.Invoke(goesOn, _id, _password);

    void CancelPassword() => _inputPassword.Value = _password;

    void SetPassword()
    {
        _btnDelete.IsEnabled = AccountPage.IsValidPassword(_password = _inputPassword.Value);
        _labelDelete.Color = _btnDelete.IsEnabled ? Color.White : new(0.5f, 0.5f, 0.5f);
    }
}
