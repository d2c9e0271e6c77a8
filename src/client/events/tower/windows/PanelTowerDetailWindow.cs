/*
 * Shows one quest's title, difficulty, wave and details in the colours of the current ladder.
 * Create makes the window, and Open fills it and brings it in.
 */
using static Veylorn.TowerViews;

namespace Veylorn;

/// <summary>The chosen battle once more, while its helper is picked.</summary>
public sealed class PanelTowerDetailWindow : TowerWindow
{
    [Ui] Label _titleLabel, _difficultLabel, _waveLabel;
    [Ui] TowerQuestDetail _questDetail;

    Action? _callback;

    protected override string CloseSound => "SE_TOUCH";

    public static PanelTowerDetailWindow? Create(SceneObject parent) => Create<PanelTowerDetailWindow>("2D/Prefab/Tower/Panel_TowerDetailWindow", parent);

    /// <param name="closed">Is to dismiss it.</param>
    public void Open(TowerFloorQuestSetting quest, Action closed)
    {
        (_titleLabel.Text, _difficultLabel.Text, _waveLabel.Text, _callback) = (Italic(quest.title), Italic(quest.difficulty), Italic(quest.wave), closed);
        this.SetTypeColors(DataManager.tower.NowTowerType);
        _questDetail.Initialize(quest);
        BringIn();
    }

    /// <summary>
    /// Replaces the base's Dismiss, so the window stays up until the callback removes it. Close has
    /// set _isDecided by then.
    /// </summary>
    protected override void Leave() => _callback?.Invoke();
}
