/*
 * Turns the command line into an address and a data folder, starts one GameServer with them,
 * prints where it listens and holds the main thread until SIGINT or SIGTERM comes. The signal
 * handler only sets an event, so the server is disposed by Main itself on its way out. The exit
 * code is 0 after such a signal and 1 when the arguments are wrong or the start fails.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Veylorn.Server;

public static class Program
{
    const string Help = "veylorn-server [--listen ADDRESS:PORT] [--data FOLDER]";

    public static int Main(string[] args)
    {
        var listen = new IPEndPoint(IPAddress.Loopback, 8486);
        var folder = "data";
        // Options come in pairs of name and value, so a name at the end without its value gets the
        // help text. Of a repeated option the last one counts.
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
        using var server = Start(new() { Address = listen.Address, Port = listen.Port, DataFolder = folder });
        if (server is null)
            return 1;
        Console.WriteLine(server.Address);
        // These are disposed in reverse order: both handlers are unregistered before the event
        // that they set goes, and the server stops last.
        using var closed = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        closed.Wait();
        return 0;

        void Close(PosixSignalContext signal)
        {
            // Without this the signal's default handling would end the process before the server
            // is disposed.
            signal.Cancel = true;
            closed.Set();
        }
    }

    /// <summary>A port that is taken and a folder that can't be written are the user's to mend, and need no trace.</summary>
    static GameServer? Start(GameServerOptions options)
    {
        try
        {
            return GameServer.Start(options);
        }
        catch (Exception e) when (e is IOException or SocketException or UnauthorizedAccessException or SqliteException)
        {
            Console.Error.WriteLine($"The server can't start on {options.Address}:{options.Port} with the players in {options.DataFolder}: {e.Message}");
            return null;
        }
    }
}
