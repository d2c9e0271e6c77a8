namespace Veylorn;

/// <summary>The modal message window of the whole game.</summary>
[Unbuilt("everything but the nodes of its template")]
public sealed class PanelCommonDialog : Component
{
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

    void OK() => Log.Unbuilt();
    void Cancel() => Log.Unbuilt();
    void OnClickTouchBlockCollider() => Log.Unbuilt();
    void TapASCTButton() => Log.Unbuilt();
    void OnFinishTween() => Log.Unbuilt();
}
