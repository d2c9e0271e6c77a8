/*
 * Opens the list of a character's dramas from a button. A tap stops the voice, closes other
 * windows and waits for recording to stop; only then is the selection window created or reused,
 * filled and brought in. The button is locked meanwhile and comes back through the window's
 * Closing callback.
 */
using static Veylorn.CharaInfo;

namespace Veylorn;

/// <summary>The way to the character's dramas.</summary>
public sealed class CharaDetailDrama : CharaDetailBase
{
    [Ui] Button _btnSelDrama;

    PanelDramaSelect? _panelDramaSelect;

    public void PlayQuestDrama(int questId, bool isNewComer) => _panelParent.PlayQuestDrama(questId, isNewComer);

    public void CloseDramaSelectWindow() => _panelDramaSelect?.CloseWindow();

    public override void ResetSubWindows()
    {
        // While a drama plays the window stays open, even if the other windows are reset.
        if (_panelDramaSelect && !_panelParent.IsDramaPlaying())
            CloseDramaSelectWindow();
    }

    /// <summary>
    /// Needs a menu that allows dramas, and a character with a meeting or an episode.
    /// </summary>
    protected override bool Fill(charaParameter chara) =>
        MenuType is not (SideMenuType.Reward or SideMenuType.Helper or SideMenuType.Ability or SideMenuType.RuneSet or SideMenuType.DestinyShop)
        && (PanelDramaSelect.HasMeeting(chara) || DataManager.episode.getCharaEpisode(chara.cid) is not null);

    void OnSelectPlayDrama()
    {
        PlaySE();
        _panelParent.StopVoice();
        _panelParent.CloseSubWindows();
        // Without a screen no answer comes that would give the button back.
        _btnSelDrama.IsEnabled = !_panelParent.HasParent;
        _panelParent.StopRecording(_ =>
        {
            _panelDramaSelect ??= Resources.Instantiate<PanelDramaSelect>(PanelDramaSelect.TemplatePath, Places.nullDramaSelect)!;
            _panelDramaSelect.Closing = () => _btnSelDrama.IsEnabled = true;
            // Runs on each tap, since the kept window may last have shown another card.
            _panelDramaSelect.Initialize(this, Card.cacheCharaParameter!);
            _panelDramaSelect.BringIn();
            // If the window did not open, Closing cannot be relied on to unlock the button, so it
            // is unlocked here.
            _btnSelDrama.IsEnabled = !_panelDramaSelect.IsWindowOpen();
        });
    }
}
