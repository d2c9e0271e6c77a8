using System.Numerics;

namespace Veylorn;

/// <summary>The modal message window of the whole game.</summary>
[Unbuilt("titles, banners, long texts and the layout")]
public sealed class PanelCommonDialog : Component
{
    public enum TitleType { Texture, CommonBase, TextOnly, SimpleTexture, Prefab, None, Max }

    public const string CautionTitlePrefab = "DialogTitle_Caption_Caution";

    [Ui] SceneObject _tweenObj, _nullPanel;
    [Ui] Sprite _spriteBase;
    [Ui] SceneObject _nullContents;
    [Ui] Widget _fadeBG;
    [Ui] SceneObject _nullButtons;
    [Ui] Button _buttonOK, _buttonCancel;
    [Ui] Label _txtButtonOK, _txtButtonCancel;
    [Ui] Picture _titleTex;
    [Ui] Sprite _titleSprite;
    [Ui] Label _titleTxt;
    [Ui] Sprite _commonTitleBase;
    [Ui] Label _titleTxtWithBase, _txtMessage;
    [Ui] SceneObject _nullScrollTxtBox;
    [Ui] ScrollView _scrollPanel;
    [Ui] Widget _txtBase;
    [Ui] Label _txtScrollMessage;
    [Ui] SceneObject _nullPrefabTitle;
    [Ui] Panel _panelRoot;
    [Ui] SceneObject _nullASCT;
    [Ui] Button _asctButton;
    [Ui] Label _asctLabel;
    [Ui] SceneObject _nullExDialog;

    Action<bool>? _callback;

    public static PanelCommonDialog? CreateCommonDialog(SceneObject? parent) =>
        Resources.Instantiate<PanelCommonDialog>("2D/Prefab/Common/Panel_Common", parent);

    public void SetCommonDialog(
        Action<bool>? callback, TitleType titleType, string title, string message, bool okButton, bool cancelButton, bool closeAnywhere)
    {
        _callback = callback;
        _txtMessage.Text = message;
        _commonTitleBase.Object.Active = false;
        _buttonOK.Object.Active = okButton;
        _buttonCancel.Object.Active = cancelButton;
        var height = _txtMessage.Height + 130;
        _spriteBase.SetSize(Math.Max(550, _txtMessage.Width + 70), height);
        _nullPanel.LocalPosition = new(0, height / 2, 0);
        _txtMessage.Object.LocalPosition = new(0, -25, 0);
        _nullButtons.LocalPosition = new(0, 40 - height + 10, 0);
        _buttonOK.Object.LocalPosition = new(cancelButton ? 120 : 0, 32, 0);
        _buttonCancel.Object.LocalPosition = new(okButton ? -120 : 0, 32, 0);
    }

    public void SetOKButtonTxt(string txt) => _txtButtonOK.Text = txt;
    public void SetCancelButtonTxt(string txt) => _txtButtonCancel.Text = txt;

    public void Dismiss(bool destroy = false)
    {
        if (destroy)
            Object.Destroy();
        else
            Object.Active = false;
    }

    void OK() => _callback?.Invoke(true);
    void Cancel() => _callback?.Invoke(false);
    void OnClickTouchBlockCollider() => Log.Unbuilt();
    void TapASCTButton() => Log.Unbuilt();
    void OnFinishTween() { }
}
