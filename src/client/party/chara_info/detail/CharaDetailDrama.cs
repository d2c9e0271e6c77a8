using static Veylorn.CharaInfo;

namespace Veylorn;

/// <summary>The way to the character's dramas.</summary>
public sealed class CharaDetailDrama : CharaDetailBase
{
    [Ui] Button _btnSelDrama;

    PanelDramaSelect? _panelDramaSelect;

    public void PlayQuestDrama(int questId, bool isNewComer) => _panelParent.Screen.PlayQuestDrama(questId, isNewComer);

    public override void ResetSubWindows() => _panelDramaSelect?.CloseWindow();

    protected override bool Fill(charaParameter chara) =>
        MenuType is not (SideMenuType.Reward or SideMenuType.Helper or SideMenuType.Ability or SideMenuType.RuneSet or SideMenuType.DestinyShop)
        && (PanelDramaSelect.HasMeeting(chara) || DataManager.episode.getCharaEpisode(chara.cid) is not null);

    void OnSelectPlayDrama()
    {
        PlaySE();
        _panelParent.Screen.StopVoice();
        _panelParent.Screen.CloseSubWindows();
        _btnSelDrama.IsEnabled = false;
        _panelParent.Screen.StopRecording(_ =>
        {
            _panelDramaSelect ??= Resources.Instantiate<PanelDramaSelect>(PanelDramaSelect.TemplatePath, Places.nullDramaSelect)!;
            _panelDramaSelect.Closing = () => _btnSelDrama.IsEnabled = true;
            _panelDramaSelect.Initialize(this, Card.cacheCharaParameter!);
            _panelDramaSelect.BringIn();
            _btnSelDrama.IsEnabled = !_panelDramaSelect.IsWindowOpen();
        });
    }
}
