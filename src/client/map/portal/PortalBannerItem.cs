/*
 * Fills one row from a banner and fits its height to what it shows. Initialize settles the marks,
 * the countdown and the raid or war part before the height, which depends on them. The list reads
 * Height afterwards to place the next row.
 */
namespace Veylorn;

/// <summary>A banner of the portal, with what its event has to tell beside it.</summary>
public sealed class PortalBannerItem : Component
{
    const int SoulIconSize = 20, LowHeight = 140, Gap = 6;
    /// <summary>How much larger a banner is that has its row for itself, and how much higher that row.</summary>
    const float AloneScale = 1.16f;
    const int AloneHeight = 20;

    [Ui] Picture _banner;
    [Ui] SceneObject _infoButton, _clearMark, _nullRaid, _place, _foot;
    [Ui] Sprite _base, _soulIcon;
    [Ui] PanelNumCrc _badge, _bossBadge;
    [Ui] PortalCountdown _timeLeft;
    [Ui] PortalBannerTotalWarInfo _totalWar;

    PanelPortal _owner;
    BannerInfo _info;

    /// <summary>
    /// Final only after Initialize: a low row gives 140 + 6 = 146, and one without an info button
    /// 20 more, 166.
    /// </summary>
    public float Height => _base.Height + Gap;

    public void Initialize(PanelPortal owner, PortalEvent entry, BannerInfo banner)
    {
        (_owner, _info, _banner.Object.Name) = (owner, banner, banner.name);
        (_infoButton.Active, _clearMark.Active) = (!banner.info_url.IsNullOrEmpty(), banner.IsCleared());
        _timeLeft.Show(banner.end, left => DataManager.GetTimeText3(left, sec: true, ato: true));
        // Null outside the game category, so that neither test below can match.
        var kind = entry.category == PortalEvent.Category.game ? entry.kind : (PortalEvent.Kind?)null;
        if (kind == PortalEvent.Kind.raid && banner.type == BannerType.RaidBoss)
            SetRaid();
        if (kind == PortalEvent.Kind.guild && banner.type == BannerType.TotalWar)
            _totalWar.SetInfo();
        if (banner.end < 1 && !_clearMark.Active && !_nullRaid.Active && !_totalWar.IsShown)
            _base.Height = LowHeight;
        // Must follow the low height, which would overwrite what FillRow adds.
        if (!_infoButton.Active)
            FillRow();
        _badge.ShowCount(banner.type switch
        {
            BannerType.WeekArea => PortalEvent.GetWeekBadgeNum(),
            BannerType.Sortie => PortalEvent.GetSortieBadgeNum(),
            _ => banner.GetImportantQuestNum(DataManager.getServerTime()),
        });
        // Shows a picture that is already there without waiting a frame.
        OnFrame();
    }

    /// <summary>
    /// Asks again each frame until there is a texture; the owner is missing before Initialize.
    /// </summary>
    protected override void OnFrame() => _banner.Texture ??= _owner?.Banners?.GetTexture(_info.name);

    void FillRow()
    {
        (_place.LocalScale, _place.LocalPosition) = (new(AloneScale), new(0, _place.LocalY - AloneHeight / 2f, 0));
        // The foot moves down by the whole 20, the banner by half of it, which keeps it in the
        // middle of the added space.
        _foot.LocalY -= AloneHeight;
        _base.Height += AloneHeight;
    }

    void SetRaid()
    {
        // The icon is 20 wide for each soul, so 3 make 60; at 0, or without a player, it is
        // hidden.
        var souls = DataManager.user.player?.powerNow ?? 0;
        _nullRaid.Active = DataManager.raid.numBoss > 0 || DataManager.gameinfo.raid?.IsRangeAppearRaidBoss() == true;
        (_soulIcon.Object.Active, _soulIcon.Width) = (souls > 0, SoulIconSize * souls);
        _bossBadge.ShowCount(DataManager.raid.numBoss);
    }

    void OnTapBanner() => _owner.CallTapBanner(_info);
    void OnTapInfo() => _owner.CallTapBannerInfo(_info);
}
