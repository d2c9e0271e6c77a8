using System.Net;
using System.Runtime.InteropServices;

namespace Veylorn.Server;

public static class Program
{
    const string Help = "veylorn-server [--listen ADDRESS:PORT] [--data FOLDER]";

    public static int Main(string[] args)
    {
        var listen = new IPEndPoint(IPAddress.Loopback, 8486);
        var folder = "data";
        for (var i = 0; i < args.Length; i += 2)
        {
            if (args[i] == "--listen" && i + 1 < args.Length && args[i + 1].Contains(':') && IPEndPoint.TryParse(args[i + 1], out var end))
                listen = end;
            else if (args[i] == "--data" && i + 1 < args.Length)
                folder = args[i + 1];
            else
            {
                Console.Error.WriteLine(Help);
                return 1;
            }
        }
        using var server = GameServer.Start(new() { Address = listen.Address, Port = listen.Port, DataFolder = folder });
        Console.WriteLine(server.Address);
        using var closed = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        closed.Wait();
        return 0;

        void Close(PosixSignalContext signal)
        {
            signal.Cancel = true;
            closed.Set();
        }
    }
}
