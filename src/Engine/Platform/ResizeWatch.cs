using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>
/// Some systems hold the program for as long as the player drags an edge of its window, and let it draw only
/// from within this event.
/// </summary>
internal sealed unsafe class ResizeWatch : IDisposable
{
    private readonly Action redraw;
    private GCHandle self;

    public ResizeWatch(Action redraw)
    {
        this.redraw = redraw;
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint watch, SDL_Event* what)
    {
        if (what->Type is SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && what->window.data1 == 1)
        {
            var heard = (ResizeWatch)GCHandle.FromIntPtr(watch).Target!;
            Stage.Guard(heard.redraw, heard);
        }

        return true;
    }
}
