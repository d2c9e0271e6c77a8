namespace Veylorn;

/// <summary>The table's banner of a running bonus for experience, with the time that is left.</summary>
public sealed class TopBannerExpUp : TopBannerItem
{
    [Ui] Label _date, _day;

    public override void Initialize(SceneObject parent, Texture? dummyTex, BannerInfo info, bool isNavigation = false)
    {
        base.Initialize(parent, dummyTex, info, isNavigation);
        var left = DataManager.navigation.data?.exp_bonus?.diffTime() ?? -1;
        var (size, unit) = left switch { >= 86400 => (86400, "日"), >= 3600 => (3600, "小時"), >= 60 => (60, "分"), _ => (1, "秒") };
        (_date.Text, _day.Text, Object.Active) = ($"{left / size}", unit, left >= 0);
    }
}
