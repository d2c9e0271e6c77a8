namespace Veylorn;

/// <summary>The medals or bells that a battle brought.</summary>
public sealed class ResultMedalHuntDialog : Component
{
    [Ui] Picture _iconTex;
    [Ui] Label _label;
    [Ui] Tween _tween;

    string _iconName = "";

    /// <summary>Also when the picture has failed to come: the result must go on without it.</summary>
    public bool IsFinishLoadBundle() => !AssetBundleManager.Get().IsLoadingObject(typeof(Texture), _iconName);

    public void InitDispData(MedalHuntBattleResult? medals)
    {
        if (medals is null)
            return;
        _label.Text = $"獎牌[c][32CD32]{medals.got_cnt}枚[/c][-]獲得";
        _iconName = daMedalHunt.GetMedalIconBundleName(medals.medal_id, daMedalHunt.MedalIconSize.Large);
        _iconTex.LoadTextureFromBundle(daMedalHunt.MedalIconBundlePath, _iconName, Object);
    }

    public void InitDispDataNewraid(string bellName, int bellNum, string unit)
    {
        _label.Text = $"{bellName}[c][32CD32]{bellNum}{unit}[/c][-]獲得";
        _iconName = DataManager.gameinfo.new_raid?.GetBellIconTextureName(small: false) ?? "";
        _iconTex.LoadTextureFromBundle("NewRaid", _iconName, Object);
    }

    public void Skip() => _tween.Finish();
}
