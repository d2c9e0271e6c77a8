namespace Veylorn;

/// <summary>What a vignette's character says, with a hand that invites a tap. Its owner hears "OnTouchText".</summary>
public sealed class PanelVignetteCharText : Component
{
    [Ui] Label _labelText;
    [Ui] Picture _AssetBundleTexture;

    VignetteData? _vignetteData;
    SceneObject? _owner;

    public void Initialize(SceneObject owner, VignetteData data)
    {
        (_owner, _vignetteData) = (owner, data);
        _labelText.Text = string.Join('\n', data.memo.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries));
        _AssetBundleTexture.LoadTextureFromBundle("Town", data.QuestIconName, Object);
    }

    void OnTouch() => _owner?.Send("OnTouchText", _vignetteData, required: true);
}
