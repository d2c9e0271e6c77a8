namespace Veylorn;

/// <summary>The medals or bells that a battle brought. Nothing waits for their picture, which may never come.</summary>
public sealed class ResultMedalHuntDialog : Component
{
    [Ui] Picture _iconTex;
    [Ui] Label _label;
    [Ui] Tween _tween;

    public void InitDispData(MedalHuntBattleResult? medals)
    {
        if (medals is null)
            return;
        _label.Text = $"獎牌[c][32CD32]{medals.got_cnt}枚[/c][-]獲得";
        var icon = daMedalHunt.GetMedalIconBundleName(medals.medal_id, daMedalHunt.MedalIconSize.Large);
        _iconTex.LoadTextureFromBundle(daMedalHunt.MedalIconBundlePath, icon, Object);
    }

    public void InitDispDataNewraid(string bellName, int bellNum, string unit)
    {
        _label.Text = $"{bellName}[c][32CD32]{bellNum}{unit}[/c][-]獲得";
        _iconTex.LoadTextureFromBundle("NewRaid", DataManager.gameinfo.new_raid?.GetBellIconTextureName(small: false) ?? "", Object);
    }

    public void Skip() => _tween.Finish();
}
