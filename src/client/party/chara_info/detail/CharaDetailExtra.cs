/*
 * Shows the illustrator and voice artist and opens the voice list from a button. The voice window
 * is created on the first tap, then kept and refilled for the current card. Its Closing callback
 * enables the button that the tap disabled.
 */
namespace Veylorn;

/// <summary>Who drew the character and who speaks it, and the way to its voices.</summary>
public sealed class CharaDetailExtra : CharaDetailBase
{
    [Ui] Label _txtCV, _txtIllust;
    [Ui] Button _btnSelVoice;

    VoiceSelectWindow? _voiceWindow;

    public void StopVoice() => _voiceWindow?.StopVoice();
    public void StopSkillVoice() => _panelParent.StopSkillVoice();

    public override void ResetSubWindows() => _voiceWindow?.CloseWindow();

    protected override bool Fill(charaParameter chara)
    {
        (_txtIllust.Text, _txtCV.Text) = ($"ILLUST: {chara.illustrator}", $"CV: {chara.voice_artist}");
        return true;
    }

    void OnSelectPlayVoice()
    {
        PlaySE();
        _panelParent.CloseSubWindows();
        // Cards seen in the shop or as a helper are not treated as the player's own when the
        // voices are listed.
        var isOwn = MenuType is not (CharaInfo.SideMenuType.DestinyShop or CharaInfo.SideMenuType.Helper);
        _voiceWindow ??= Resources.Instantiate<VoiceSelectWindow>(VoiceSelectWindow.TemplatePath, Places.nullVoiceSelect)!;
        // Set before the window is brought in, so that a close finds the handler in place.
        _voiceWindow.Closing = () => _btnSelVoice.IsEnabled = true;
        _voiceWindow.Initialize(CharaVoice.ListOf(Card, Card.cacheCharaParameter!, _panelParent.GetSkillVoiceList(), isOwn), this);
        _voiceWindow.BringIn();
        _btnSelVoice.IsEnabled = false;
    }
}
