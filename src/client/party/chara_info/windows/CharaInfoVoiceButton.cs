/*
 * Draws one voice as a button whose sprite tells locked, selected and idle apart. Initialize must
 * come first, since the sprite is picked from the voice; after that the owner moves the highlight
 * through SetSelectState, because a tap only reports to the callback.
 */
namespace Veylorn;

/// <summary>One voice of the list: released, playing or locked.</summary>
public sealed class CharaInfoVoiceButton : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/CharaInfoVoiceButton";
    const string ActiveButtonSpriteName = "Com_Button02_Normal06", SelectedButtonSpriteName = "Com_Button02_Normal01", LockedSpriteName = "Com_Button02_Normal04";

    [Ui] Sprite _baseSprite;
    [Ui] Label _filterTxt;

    Action<CharaInfoVoiceButton>? _tapCallback;

    public CharaVoice Voice { get; private set; }

    public void Initialize(Action<CharaInfoVoiceButton> tapCallback, CharaVoice voice)
    {
        (_tapCallback, Voice, _filterTxt.Text) = (tapCallback, voice, voice.Label);
        SetSelectState(false);
    }

    public void SetSelectState(bool isSelected) =>
        _baseSprite.SpriteName = Voice.IsLocked ? LockedSpriteName : isSelected ? SelectedButtonSpriteName : ActiveButtonSpriteName;

    void OnTap()
    {
        // Only a locked voice clicks here; a released one is heard through the callback, which
        // plays its cue.
        if (Voice.IsLocked)
            Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(this);
    }
}
