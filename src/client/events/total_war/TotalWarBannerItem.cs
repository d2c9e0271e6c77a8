/*
 * Shows on a banner how many requests can be entered, or the AP when there are none, and opens the
 * total war at a touch. Initialize takes its numbers from DataManager and sets the count, the AP
 * gauge, the picture and the home frame in one go.
 */
namespace Veylorn;

/// <summary>The door to the total war on the maps: it counts the waiting requests, or the AP until the next.</summary>
public sealed class TotalWarBannerItem : Component
{
    [Ui] PanelNumCrc _numCrc;
    [Ui] HomeBannerBase _homeBannerBase;
    [Ui] SceneObject _nullAP;
    [Ui] Label _labelAP;
    [Ui] Sprite _spriteAP;
    [Ui] Picture _picture;

    public void Initialize(bool isHome)
    {
        if (DataManager.gameinfo.totalWar is not { } war || DataManager.totalwar.data is not { } own)
            return;
        // A day that is over must be updated first, or the counts below would be the old day's.
        if (own.IsDayOver())
            own.UpdateDate(war);
        var (requests, (left, share)) = (own.GetEntrableNum(), own.GetAPs(war));
        // With 2 requests isRing is false and the AP gauge is hidden; with 0 either the ring's
        // banner or the gauge shows, not both.
        var isRing = requests == 0 && (own.ring_enabled || war.IsClose());
        _numCrc.ShowCount(requests);
        (_nullAP.Active, _labelAP.Text, _spriteAP.FillAmount) = (requests == 0 && !isRing, $"{left}", share);
        _picture.LoadTextureFromBundle(PanelTotalWar.BundleFolder, isRing ? "TotalWarBanner02" : "TotalWarBanner01", Object);
        _homeBannerBase.Object.Active = isHome;
        if (isHome)
            _homeBannerBase.Initialize(HomeBannerBase.BannerType.Totalwar);
    }

    void OnTouchBanner()
    {
        Sfx.Play("SE_TOUCH");
        SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar);
    }
}
