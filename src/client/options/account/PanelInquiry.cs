/*
 * Shows the player's public id and opens the support page, the stone details, the serial code
 * entry and the account deletion. The deletion page is created inside this one at the first tap
 * and reused; it takes the place of the contents until Initialize brings them back.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>The page with the player's public id. It leads to the support, and to the end of the account.</summary>
public sealed partial class PanelInquiry : AccountPage
{
    [Ui] Label _txtID;
    [Ui] SceneObject _nullContents, _nullDebug;

    PanelDeleteAccount? _deletion;

    public bool IsOpenDialog => _deletion && _deletion.IsOpenDialog();

    static string OpenId => DataManager.user.player?.open_id ?? "";

    public static void OpenWebInquiry() => NativePlugin.OpenPage(ServiceSettings.InquiryUrl);

    public void Initialize()
    {
        (_nullContents.Active, _nullDebug.Active) = (true, false);
        _deletion?.Object.Active = false;
        // An id of 1234567 is shown as 1,234,567. One that does not parse as an int, such as an
        // empty one, is shown unchanged.
        _txtID.Text = int.TryParse(OpenId, CultureInfo.InvariantCulture, out var number) ? number.ToString("#,0", CultureInfo.InvariantCulture) : OpenId;
    }

    /// <summary>
    /// Copies the id itself, without the separators of the label.
    /// </summary>
    void CopyID() => Copy(OpenId);

    void OnTapInquiry() => OpenWebInquiry();

    void OnTapStoneDetail()
    {
        Sfx.Play("SE_TOUCH");
        PanelOption.ShowWeb("精靈石的內容", $"{DataAccessor.getWebURL("web/support/stone_info")}?v={DataManager.getServerTimeMsec()}");
    }

    void OnTapSerialCode()
    {
        Sfx.Play("SE_TOUCH");
        Resources.Instantiate<PanelSerialCodeEntryDialog>("2D/Prefab/Common/Panel_SerialCodeEntryDialog", Windows)!.Initialize(null);
    }

    void OnTapDeleteAccount()
    {
        Sfx.Play("SE_TOUCH");
        _nullContents.Active = false;
        (_deletion ??= PanelDeleteAccount.Create(Object))?.BringIn();
    }

    /// <summary>For developers: this device forgets its player.</summary>
    void DeleteAccount()
    {
        SeqTitle.ClearForNewGame();
        // The title follows only when the message is closed.
        Tell("返回標題", static () => SequenceManager.ChangeSequence("TitleTop"));
    }
}
