using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Veylorn;

/// <summary>Addresses of the publisher's account pages, signed for the player who opens them.</summary>
public static class ExternSDKManager
{
    const string Game = "QX", AccountType = "0";

    // The member pages name the channel of the information page, once that was opened.
    static string _channel = "";

    public static string GetHTMLUrl(string sid, string uid, string charName, string charLv)
    {
        _channel = "Store";
        var (fields, signature) = Sign("2", sid, uid, charName, charLv, ServiceSettings.InfoPageKey);
        return $"{ServiceSettings.MemberServiceUrl}InfoAuthPageV3?{fields}&signature={signature}&page=38181&channel={_channel}";
    }

    public static string GetBindingUrl(string sid, string uid, string charName, string charLv) => MemberPage("4", sid, uid, charName, charLv);
    public static string GetMemberUrl(string sid, string uid, string charName, string charLv) => MemberPage("6", sid, uid, charName, charLv);

    static string MemberPage(string action, string sid, string uid, string charName, string charLv)
    {
        var (fields, signature) = Sign(action, sid, uid, charName, charLv, ServiceSettings.MemberPageKey);
        return $"{ServiceSettings.MemberServiceUrl}InfoAuthPageV5?{fields}&page=&signature={signature}&channel={_channel}&os=&device=";
    }

    static (string Fields, string Signature) Sign(string action, string sid, string uid, string charName, string charLv, string key)
    {
        var time = DataManager.Clock.GetUtcNow().AddHours(8).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        var signature = MD5.HashData(Encoding.UTF8.GetBytes(action + Game + AccountType + uid + sid + key + time));
        return ($"action={action}&gamecd={Game}&accttype={AccountType}&account={uid}&clientip={LocalAddress()}&datetime={WebForm.Escape(time)}"
            + $"&token={sid}&param1={uid}&param2=&param3=&param4={WebForm.Escape(charName)}&param5={charLv}&param6=", Convert.ToHexStringLower(signature));
    }

    static string LocalAddress()
    {
        try
        {
            return Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork).FirstOrDefault()?.ToString() ?? "";
        }
        catch (SocketException)
        {
            return "";
        }
    }
}
