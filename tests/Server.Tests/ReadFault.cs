/*
 * Puts its own function in place of the pread that SQLite calls, once for the process, and leaves
 * it there. An instance merely sets a countdown for its thread, and disposing it ends the
 * countdown. Reads without one go on to the working function.
 */
using System.Runtime.InteropServices;

namespace Vantor.Server.Tests;

/// <summary>Makes one of SQLite's reads fail as on a faulty disk, in this thread. Only on Linux.</summary>
internal sealed class ReadFault : IDisposable
{
    private const int InputOutputError = 5;

    /// <summary>
    /// Zero means that no fault is due, which is also what other threads start with.
    /// </summary>
    [ThreadStatic]
    private static int readsLeft;

    /// <summary>
    /// The static field keeps the delegate alive while SQLite holds a bare pointer to it. It is set
    /// before the static constructor's body runs, which needs it.
    /// </summary>
    private static readonly Read Failing = ReadOrFail;
    private static readonly Read Working;

    static ReadFault() => Working = Replace();

    /// <param name="number">which read fails, from 1</param>
    public ReadFault(int number) => readsLeft = number;

    private delegate nint Read(int file, nint buffer, nint count, long position);

    private delegate nint GetSystemCall(nint system, string name);

    private delegate int SetSystemCall(nint system, string name, nint call);

    /// <summary>
    /// Dispose sets zero too, so ask before that, and in the same thread.
    /// </summary>
    public bool HasHappened => readsLeft == 0;

    public void Dispose() => readsLeft = 0;

    private static nint ReadOrFail(int file, nint buffer, nint count, long position)
    {
        // With 3, two reads pass, the third brings the count to 0 and fails, and later ones work
        // again.
        if (readsLeft == 0 || --readsLeft > 0)
            return Working(file, buffer, count, position);

        Marshal.SetLastSystemError(InputOutputError);
        return -1;
    }

    /// <summary>SQLite lets tests replace the calls that it makes of the system.</summary>
    private static Read Replace()
    {
        // Byte offsets of the two function pointers in SQLite's structure, as laid out with 8-byte
        // pointers.
        const int SetterPlace = 144;
        const int GetterPlace = 152;
        const string Name = "pread";
        var system = FindSystem(null);
        // The working call must be fetched before it is replaced, or ReadOrFail would end up
        // calling itself.
        var working = CallAt<GetSystemCall>(GetterPlace)(system, Name);
        _ = CallAt<SetSystemCall>(SetterPlace)(system, Name, Marshal.GetFunctionPointerForDelegate(Failing));
        return Marshal.GetDelegateForFunctionPointer<Read>(working);

        T CallAt<T>(int place) => Marshal.GetDelegateForFunctionPointer<T>(Marshal.ReadIntPtr(system, place));
    }

    [DllImport("e_sqlite3", EntryPoint = "sqlite3_vfs_find")]
    private static extern nint FindSystem(string? name);
}
